import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock, ease } from '#engine';
import { ChildFigure } from '#game/uicustom/ChildFigure';
import type { NameFault } from '#protocol/nameRules';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { FriendMessageUI } from '#ui/skin/friend/FriendMessageUI';
import { FriendController } from './FriendController';
import type { FriendEntry } from './FriendModel';
import { messageFault } from './friendRules';

const faultTexts: Readonly<Record<NameFault, TextId>> = {
  empty: TextId.messageIsEmpty,
  space: TextId.messageHasSpaces,
  length: TextId.messageHasWrongLength,
  letters: TextId.messageHasForbiddenSigns,
};
/** Seconds between two messages. */
const CD_TIME = 5;
/** Where the list ends above the screen's lower edge. */
const FOOT = 124;

/** What the player and a friend write to each other. */
export class FriendMessageView extends BaseView<typeof FriendMessageUI> {
  override readonly fillsScreen = true;
  private friendInfo?: FriendEntry;
  /** In server seconds; counts for all friends together. */
  private lastSendTime = 0;
  /** What the server is just looking through: this and nothing else is sent. */
  private checkedText = '';

  constructor(layer: UILayer) {
    super(layer, FriendMessageUI);
  }

  override initUI(): void {
    super.initUI();
    const { list, none, btnClose, doorway } = this.ui.MIDDLE_CENTER;
    const friend = FriendController.getInstance().getModel().getCurControlFriend()?.user;
    if (friend) doorway.addChild(new ChildFigure({ figureScale: 0.96, seen: 215 }, friend));
    none.labNone.text = GameUtil.getDictionaryByKey(TextId.nothingHereYet);
    list.render = (cell, message) => cell.initInfo(message);
    fitToScreen(list, (_width, height) => list.resize(list.width, height / 2 - FOOT - list.y));
    this.closeBy(btnClose);
    this.whileOpen(this.ui.BOTTOM_CENTER.btnSend.onTap(() => this.onBtnSend()));
    this.listen(EventName.FRIEND_MESSAGE_SUCCESS, (isOwn?: boolean) => {
      if (isOwn) this.ui.BOTTOM_CENTER.inputMessage.text = '';
      const before = this.ui.MIDDLE_CENTER.list.items.length;
      this.initList();
      if (this.ui.MIDDLE_CENTER.list.items.length > before) this.pinNewest();
    });
    // A new login may bring what he wrote while the line was down.
    this.listen(EventName.GET_FRIEND_DETAIL_INFO, () => this.read());
    this.listen(EventName.DirtyWordRet, (isForbidden: boolean) => this.writeMessage(isForbidden));
  }

  override open(): void {
    this.checkedText = '';
    this.friendInfo = FriendController.getInstance().getModel().getCurControlFriend();
    this.read();
  }

  private read(): void {
    this.initList();
    if (this.friendInfo?.see_message) FriendController.getInstance().reqReadFriend();
  }

  private initList(): void {
    const { list, none } = this.ui.MIDDLE_CENTER;
    const messages = this.friendInfo?.message ?? [];
    list.visible = messages.length > 0;
    none.visible = messages.length === 0;
    list.items = messages;
    list.scrollTo(messages.length, 200);
  }

  /** The new note comes from above, a little askew. */
  private pinNewest(): void {
    const { list } = this.ui.MIDDLE_CENTER;
    const note = list.cellAt(list.items.length - 1);
    if (!note) return;
    const { y } = note;
    Object.assign(note, { y: y - 24, angle: 3 });
    void clock.tween(note, { y, angle: 0 }, { ms: 260, ease: ease.cubicOut });
  }

  private onBtnSend(): void {
    const { text } = this.ui.BOTTOM_CENTER.inputMessage;
    const fault = messageFault(text);
    if (fault) {
      GameUtil.flyTipsByKey(faultTexts[fault]);
    } else if (this.friendInfo) {
      this.checkedText = text;
      UserController.getInstance().checkString(text);
    }
  }

  private writeMessage(isForbidden: boolean): void {
    const text = this.checkedText;
    this.checkedText = '';
    if (!text) return;
    const now = ownPlayer().getServerTime();
    const wait = this.lastSendTime + CD_TIME - now;
    if (isForbidden) {
      GameUtil.flyTipsByKey(TextId.messageHasForbiddenWord);
    } else if (wait > 0) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.writeAgainInSeconds, wait));
    } else {
      this.lastSendTime = now;
      FriendController.getInstance().reqTalkFriend(text);
    }
  }
}
