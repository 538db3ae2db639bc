import type { NpcRankEntry } from '#protocol/routes/npcHandler';
import { NpcRankItemUI } from '#ui/skin/npc/NpcRankItemUI';
import { NpcController } from '../NpcController';
import { groundOf } from './partnerPictures';

const MEDALS = ['rank/ph_icon_03.png', 'rank/ph_icon_02.png', 'rank/ph_icon_01.png'];

/** A partner and the flowers that she has been given. */
export class NpcRankItem extends NpcRankItemUI.Base {
  private send = () => {};

  constructor() {
    super();
    this.btnLike.onTap(() => this.send());
  }

  init({ id, point }: NpcRankEntry, index: number, send: () => void): void {
    const partner = NpcController.getInstance().getModel().getNpcById(id);
    if (!partner) return;
    const medal = MEDALS[index];
    this.imgRankNum.visible = medal !== undefined;
    this.labRankNum.visible = medal === undefined;
    if (medal) this.imgRankNum.skin = medal;
    this.labRankNum.text = String(index + 1);
    this.window.pastel = groundOf(id);
    this.imgIcon.skin = `partnerIcon/${partner.icon}`;
    this.labName.text = partner.name;
    this.fontNum.value = point;
    this.send = send;
  }
}
