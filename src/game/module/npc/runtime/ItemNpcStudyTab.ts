import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { attributeTones } from '#game/module/home/runtime/attributeTones';
import { NpcActType } from '#protocol/enums/NpcActType';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { ItemStudyTabUI } from '#ui/skin/npc/ItemStudyTabUI';
import { NpcController } from '../NpcController';
import { bitOf } from '../npcRules';

/** One of the five attributes, and whether she can help with it. */
export class ItemNpcStudyTab extends ItemStudyTabUI.Base {
  private begin = () => {};

  constructor() {
    super();
    this.btnTab.onTap(() => this.begin());
  }

  setItemInfo(partner: Tables['partner_npc_type'], { type, icon }: AttrDisplay): void {
    const isEasy = (partner.train_good & bitOf(type)) !== 0;
    this.begin = () => study(partner, bitOf(type), isEasy);
    this.spFlag.visible = this.imgUp.visible = isEasy;
    this.imgAttr.skin = icon;
    const tone = attributeTones[type];
    if (tone !== 'milk') this.imgValue.tone = tone;
    const level = HomeController.getInstance().getModel().getCurAttrInfo(type);
    this.fontLv.value = level?.lv ?? '';
    if (!level) return;
    const { isMaxLv, curLvExp, maxLvExp } = level;
    this.txtValue.value = isMaxLv ? GameUtil.getDictionaryByKey(TextId.atMaximumLevel) : `${curLvExp}/${maxLvExp}`;
    this.imgValue.value = isMaxLv ? 1 : curLvExp / maxLvExp;
  }
}

/** She says something first, and then the two begin. */
function study(partner: Tables['partner_npc_type'], buff: number, isEasy: boolean): void {
  EventCenter.event(EventName.NPC_CHAT_STATE, NpcChatState.STUDY);
  EventCenter.event(EventName.CHAT_END_HANDLER, () => {
    NpcController.getInstance().getMsg().npcAct(NpcActType.XUEWXI, 0, partner.id, buff);
    UIManager.getInstance().open(ScreenId.NpcStudyIng, null, partner, isEasy);
  });
}
