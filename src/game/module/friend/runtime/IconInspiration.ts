import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { countGain } from '#game/uicustom/effect/countGain';
import { ownPlayer } from '#session/ownPlayer';
import { IconInspirationUI } from '#ui/skin/friend/spareWidgets';

/** The player's talent points. */
export class IconInspiration extends IconInspirationUI.Base {
  constructor() {
    super();
    const now = () => ownPlayer().getSpeNum();
    this.fontNum.value = now();
    listenWhileThere(this, () => countGain(this.fontNum, 'home/tc_icon_09.png', now), EventName.UPDATE_SPE_NUM);
  }
}
