import type { Tables } from '#content/table';
import { IconLostUI } from '#ui/skin/npc/IconLostUI';

/** Something lost that lies in town. */
export class IconLost extends IconLostUI.Base {
  constructor(readonly item: Tables['partner_lost_item']) {
    super();
  }
}
