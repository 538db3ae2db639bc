import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UserController } from '#session/UserController';
import { CircleWriteCommentUI } from '#ui/skin/emergency/CircleWriteCommentUI';
import { type CommentFault, commentFault } from './circleRules';
import { EmergencyController } from './EmergencyController';
import { ownFace } from './runtime/CircleTop';

const faultTexts: Readonly<Record<CommentFault, TextId>> = {
  empty: TextId.commentIsEmpty,
  space: TextId.commentHasSpaces,
  length: TextId.commentHasWrongLength,
  letters: TextId.commentHasForbiddenSigns,
};
const WRITE = 0;

/** Takes the player's one word on a post. It closes when the server has heard it. */
export class CircleWriteCommentView extends BaseView<typeof CircleWriteCommentUI> {
  private nid = 0;
  /** What the server is just looking through for forbidden words. */
  private checked = '';

  constructor(layer: UILayer) {
    super(layer, CircleWriteCommentUI);
  }

  override initUI(): void {
    super.initUI();
    const { boxPanel, btnClose } = this.ui.MIDDLE_CENTER;
    const { inputName, imgHead, btnConfirm } = boxPanel.panel;
    this.checked = '';
    inputName.prompt = GameUtil.getDictionaryByKey(TextId.commentRule);
    imgHead.skin = ownFace('npc/mom_smile.jpg');
    this.closeBy(btnClose);
    // Who ends with the Enter key doesn't mean another line.
    this.whileOpen(btnConfirm.onTap(() => this.onBtnConfirm(inputName.text.replace(/\n+$/, ''))));
    this.listen(EventName.DirtyWordRet, (isDirty: boolean) => this.changeComment(isDirty));
  }

  override open(nid: number): void {
    this.nid = nid;
  }

  private onBtnConfirm(text: string): void {
    const fault = commentFault(text);
    if (fault) {
      GameUtil.flyTipsByKey(faultTexts[fault]);
      return;
    }
    this.checked = text;
    UserController.getInstance().checkString(text);
  }

  private changeComment(isDirty: boolean): void {
    const text = this.checked;
    this.checked = '';
    if (!text) return;
    if (isDirty) GameUtil.flyTipsByKey(TextId.commentHasForbiddenWord);
    else EmergencyController.getInstance().addEventMsg(this.nid, WRITE, text);
  }
}
