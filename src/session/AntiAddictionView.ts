import { GameUtil } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { AntiAddictionUI } from '#ui/skin/session/AntiAddictionUI';
import { AntiAddictionController } from './AntiAddictionController';

const CARD_ID_LENGTH = 18;
const CHINESE_NAME = /^[\u4e00-\u9fa5]{2,7}$/;

/** Asks for the player's real name and identity card. */
export class AntiAddictionView extends BaseView<typeof AntiAddictionUI> {
  private onVerified?: () => void;

  constructor(layer: UILayer) {
    super(layer, AntiAddictionUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnCancel.onTap(() => location.reload()));
    this.whileOpen(btnConfirm.onTap(() => this.verify()));
  }

  override open(onVerified?: () => void): void {
    this.onVerified = onVerified;
  }

  private verify(): void {
    const { txtName, txtIdCard } = this.ui.MIDDLE_CENTER.boxPanel;
    const fault = identityFault(txtName.text, txtIdCard.text);
    if (fault) GameUtil.flyTipsByKey(fault);
    else AntiAddictionController.getInstance().checkPlay(txtIdCard.text, txtName.text, this.onVerified);
  }
}

/** The text that says what is wrong with what the player wrote, 0 when it may be right. */
export function identityFault(name: string, cardId: string): number {
  if (!name) return 249;
  if (name.includes(' ')) return 250;
  if (!CHINESE_NAME.test(name)) return 251;
  if (!cardId) return 252;
  return cardId.length === CARD_ID_LENGTH ? 0 : 253;
}
