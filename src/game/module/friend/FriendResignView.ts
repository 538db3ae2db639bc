import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { NameFault } from '#protocol/nameRules';
import { UserController } from '#session/UserController';
import { ReSignUI } from '#ui/skin/friend/ReSignUI';
import { FriendController } from './FriendController';
import { signatureFault } from './friendRules';

const faultTexts: Readonly<Record<NameFault, TextId>> = {
  empty: TextId.signatureIsEmpty,
  space: TextId.signatureHasSpaces,
  length: TextId.signatureHasWrongLength,
  letters: TextId.signatureHasForbiddenSigns,
};

/** Hangs another line on the player's door. */
export class FriendResignView extends BaseView<typeof ReSignUI> {
  /** What the server is just looking through for forbidden words. */
  private checkedText = '';

  constructor(layer: UILayer) {
    super(layer, ReSignUI);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, btnConfirm, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    dic1.text = GameUtil.getDictionaryByKey(TextId.signatureRule);
    this.closeBy(btnClose);
    this.whileOpen(btnConfirm.onTap(() => this.check()));
    this.listen(EventName.DirtyWordRet, (isForbidden: boolean) => this.changeSign(isForbidden));
  }

  override open(): void {
    this.checkedText = '';
  }

  private check(): void {
    const { text } = this.ui.MIDDLE_CENTER.boxPanel.inputName;
    const fault = signatureFault(text);
    if (fault) {
      GameUtil.flyTipsByKey(faultTexts[fault]);
      return;
    }
    this.checkedText = text;
    UserController.getInstance().checkString(text);
  }

  private changeSign(isForbidden: boolean): void {
    const text = this.checkedText;
    this.checkedText = '';
    if (!text) return;
    if (isForbidden) {
      GameUtil.flyTipsByKey(TextId.signatureHasForbiddenWord);
      return;
    }
    FriendController.getInstance().reqSetSign(text);
    UIManager.getInstance().close(ScreenId.FriendResign);
  }
}
