import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RenameType } from '#protocol/enums/RenameType';
import { type NameFault, nameFault } from '#protocol/nameRules';
import { RenameUI } from '#ui/skin/session/RenameUI';
import { UserController } from './UserController';

const faultTexts: Readonly<Record<NameFault, TextId>> = {
  empty: TextId.enterName,
  space: TextId.nameHasSpaces,
  length: TextId.nameHasWrongLength,
  letters: TextId.nameHasForbiddenSigns,
};

/** Asks for the player's own name or for the child's. */
export class RenameView extends BaseView<typeof RenameUI> {
  private mode = RenameType.Self;
  private onNamed?: (() => void) | null;
  /** What the server is just looking through for forbidden words. */
  private checkedName = '';

  constructor(layer: UILayer) {
    super(layer, RenameUI);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, labSelfNameTips, inputName, btnConfirm, btnClose } = this.ui.MIDDLE_CENTER;
    dic1.text = GameUtil.getDictionaryByKey(TextId.nameRule);
    labSelfNameTips.text = GameUtil.getDictionaryByKey(TextId.nameToPlayOn);
    inputName.input.prompt = GameUtil.getDictionaryByKey(TextId.tapToEnterName);
    const close = () => UIManager.getInstance().close(ScreenId.Rename);
    this.closeBy(btnClose);
    this.whileOpen(btnConfirm.onTap(() => this.check()));
    this.listen(EventName.AuthSuccess, close);
    this.listen(EventName.DirtyWordRet, (isForbidden: boolean) => this.onChecked(isForbidden));
  }

  override open(mode: RenameType, onNamed?: (() => void) | null): void {
    this.mode = mode;
    this.onNamed = onNamed;
    const { labType, labSelfNameTips } = this.ui.MIDDLE_CENTER;
    labType.text = GameUtil.getDictionaryByKey(mode === RenameType.Self ? TextId.nameYourself : TextId.nameYourChild);
    labSelfNameTips.visible = mode === RenameType.Self;
  }

  private check(): void {
    const name = this.ui.MIDDLE_CENTER.inputName.text;
    const fault = nameFault(name);
    if (fault) {
      GameUtil.flyTipsByKey(faultTexts[fault]);
      return;
    }
    this.checkedName = name;
    UserController.getInstance().checkString(name);
  }

  private onChecked(isForbidden: boolean): void {
    const name = this.checkedName;
    this.checkedName = '';
    if (!name) return;
    if (isForbidden) {
      GameUtil.flyTipsByKey(TextId.nameHasForbiddenWord);
    } else if (this.mode === RenameType.Self) {
      UserController.getInstance().reqSetAuthorization(name, '', 0);
      this.onNamed?.();
    } else {
      UserController.getInstance().changeName(name);
    }
  }
}
