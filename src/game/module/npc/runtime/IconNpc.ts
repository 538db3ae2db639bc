import { GameUtil } from '#app/common/GameUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { IconNpcUI } from '#ui/skin/npc/IconNpcUI';
import { NpcController } from '../NpcController';
import { unmetExpectation } from './expectation';
import { getPartnerIcon, wavingArm } from './partnerPictures';

/** They don't all wave at once. */
const NEXT_MS = 400;

function meet(partner: Tables['partner_npc_type'], place: Tables['map_type']): void {
  const npc = NpcController.getInstance();
  if (!npc.onAutoRestore(place.mobility)) return;
  npc.getMsg().subMod(place.mobility, () => UIManager.getInstance().open(ScreenId.NpcChat, null, partner, place));
}

/** A partner in town. Meeting her takes action points. */
export class IconNpc extends IconNpcUI.Base {
  setItemInfo(partner: Tables['partner_npc_type'], place: Tables['map_type'], order: number): void {
    const { btnChat, imgHead, imgWave, redTips } = this;
    btnChat.lblName.text = place.name;
    btnChat.fontPay.value = place.mobility;
    imgHead.skin = getPartnerIcon(partner.icon);
    imgWave.skin = wavingArm(partner.icon);
    const showNews = () => {
      redTips.visible = NpcController.getInstance().getModel().getHaveEventByNpcId(partner.id) > 0;
    };
    showNews();
    listenWhileThere(this, showNews, EventName.NPC_REFRESH_EVENT);
    const visit = () => {
      const wish = unmetExpectation(partner);
      // Beside a greeting there is little that he could do there, and the way isn't paid back.
      if (wish)
        GameUtil.showAlertByContent(AlertMode.CANCEL, wish + tr('<br/>还是去打个招呼吗？'), () => meet(partner, place));
      else meet(partner, place);
    };
    // She waves, so players tap her as well as her sign.
    for (const control of [btnChat, imgHead]) control.onTap(visit);
    this.aniWave.stop(0);
    clock.after(order * NEXT_MS, () => this.aniWave.play(), this);
  }
}
