import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcChatFunc } from '#protocol/enums/NpcChatFunc';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { lettersOn } from '#ui/kit';
import { NpcToolIconUI } from '#ui/skin/npc/NpcToolIconUI';
import { NpcController } from '../NpcController';
import { priceRows } from '../npcRules';
import { unmetExpectation } from './expectation';

type Partner = Tables['partner_npc_type'];

const words = (): Readonly<Record<NpcChatFunc, string>> => ({
  [NpcChatFunc.LIAOJIE]: tr('说说话'),
  [NpcChatFunc.GUIHUAN]: tr('还东西'),
  [NpcChatFunc.SONGLIW]: tr('送礼物'),
  [NpcChatFunc.LIAOTIAN]: tr('聊话题'),
  [NpcChatFunc.XUEXI]: tr('做功课'),
  [NpcChatFunc.MOVIE]: tr('看电影'),
  [NpcChatFunc.DINNER]: tr('吃晚饭'),
});

/** What they do together there. */
const screens = {
  [NpcChatFunc.SONGLIW]: ScreenId.NpcGift,
  [NpcChatFunc.LIAOTIAN]: ScreenId.NpcTopic,
  [NpcChatFunc.XUEXI]: ScreenId.NpcStudy,
  [NpcChatFunc.MOVIE]: ScreenId.NpcMovie,
  [NpcChatFunc.DINNER]: ScreenId.NpcDinner,
} as const;

/** Something that he can do together with a partner. */
export class NpcToolIcon extends NpcToolIconUI.Base {
  private func = NpcChatFunc.LIAOJIE;
  private partner: Partner | undefined;

  constructor() {
    super();
    this.btnTool.onTap(() => this.begin());
  }

  setIconType(func: NpcChatFunc, partner: Partner): void {
    this.func = func;
    this.partner = partner;
    const { btnTool } = this;
    const { imgIcon, imgType, imgPay, fontPay } = btnTool;
    const pay = this.getPay();
    // What only this place has to offer stands out.
    const tone = func > NpcChatFunc.GUIHUAN ? 'honey' : 'milk';
    const { color = '', outline } = lettersOn(tone, imgType.size);
    btnTool.tone = tone;
    imgIcon.skin = `NpcAssets/icon_fuc_0${func + 1}.png`;
    Object.assign(imgType, { text: words()[func], color, outline, y: pay > 0 ? 35 : 55 });
    fontPay.value = pay;
    fontPay.visible = imgPay.visible = pay > 0;
  }

  getPay(): number {
    const row = priceRows[this.func];
    return row ? configValue(row) : 0;
  }

  private begin(): void {
    const { func, partner } = this;
    const npc = NpcController.getInstance();
    if (!partner) return;
    const wish = func === NpcChatFunc.GUIHUAN ? undefined : unmetExpectation(partner);
    if (wish) GameUtil.showAlertByContent(AlertMode.OK, wish);
    if (wish || !npc.onAutoRestore(this.getPay())) return;
    npc.getMsg().subMod(this.getPay(), () => openWnd(func, partner));
  }
}

function openWnd(func: NpcChatFunc, partner: Partner): void {
  const windows = UIManager.getInstance();
  if (func === NpcChatFunc.LIAOJIE) EventCenter.event(EventName.NPC_CHAT_STATE, NpcChatState.LIAOJIE);
  else if (func === NpcChatFunc.GUIHUAN) windows.open(ScreenId.NpcLost, null, partner, true);
  else windows.open(screens[func], null, partner);
}
