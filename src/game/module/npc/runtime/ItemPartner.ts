import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ItemPartnerUI } from '#ui/skin/npc/ItemPartnerUI';
import { NpcController } from '../NpcController';
import { groundOf, showInWindow } from './partnerPictures';

/** A partner on the wall of friends. */
export class ItemPartner extends ItemPartnerUI.Base {
  private id = 0;

  constructor() {
    super();
    this.btnInfo.onTap(() => UIManager.getInstance().open(ScreenId.NpcInfo, null, this.id));
  }

  show({ id, name, vertical_drawing }: Tables['partner_npc_type']): void {
    this.id = id;
    this.lblName.text = name;
    this.window.pastel = groundOf(id);
    showInWindow(this.stage.imgNpc, vertical_drawing);
    this.fontVal.value = GameUtil.convertNum(NpcController.getInstance().getModel().getFavour(id));
  }
}
