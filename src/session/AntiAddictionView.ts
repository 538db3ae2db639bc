import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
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

/** What is wrong with what the player wrote, if anything is. */
export function identityFault(name: string, cardId: string): TextId | undefined {
  if (!name) return TextId.enterRealName;
  if (name.includes(' ')) return TextId.realNameHasSpaces;
  if (!CHINESE_NAME.test(name)) return TextId.realNameIsInvalid;
  if (!cardId) return TextId.enterIdentityNumber;
  return cardId.length === CARD_ID_LENGTH ? undefined : TextId.identityNumberHasWrongLength;
}
