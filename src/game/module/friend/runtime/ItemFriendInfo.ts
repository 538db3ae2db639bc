import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatType, TimeFormatter } from '#app/common/TimeFormatter';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { familyAt, ItemFriendInfoUI, storeyBeside } from '#ui/skin/friend/ItemFriendInfoUI';
import { FriendController } from '../FriendController';
import type { FriendEntry } from '../FriendModel';

const MESSAGE = 'friend_new/sj_icon_10.png';
const GIFT = 'friend_new/sj_icon_11.png';
const FIRST_STAGE_WITH_BOOKS = 3;
const NOD = { ms: 300, ease: ease.sineInOut, times: 2, yoyo: true };

/** A window of the house: a friend's child, and what the friend has left; or closed shutters. */
export class ItemFriendInfo extends ItemFriendInfoUI.Base {
  private friend?: FriendEntry;
  private index = -1;
  private isEmpty = false;
  private readonly sillHeight = this.imgRole.y;

  constructor() {
    super();
    this.imgTips.onTap(() => this.takeWhatWaits());
    listenWhileThere(this, () => this.initTips(), EventName.FRIEND_MESSAGE_SEED);
  }

  getIndex(): number {
    return this.index;
  }

  setFriendInfo(friend: FriendEntry | undefined, place: number): void {
    const user = friend?.user;
    const hasMovedIn = user !== undefined && this.isEmpty && this.index === place;
    this.index = place;
    this.isEmpty = !user;
    this.friend = user && friend;
    const { shutters, sill } = familyAt(place, user !== undefined);
    this.shutters.skin = shutters;
    Object.assign(this.storeyBeside, storeyBeside(place));
    this.sill.skin = sill;
    this.imgRole.visible = this.imgInfo.visible = user !== undefined;
    this.imgBook.visible = user !== undefined && user.getStage() >= FIRST_STAGE_WITH_BOOKS;
    this.initTips();
    if (!user) return;
    this.imgRole.skin = `friend_new/read${user.getStage()}.png`;
    if (hasMovedIn) this.appear();
    this.imgInfo.viewHead.setIcon(user.getFace());
    this.imgInfo.labName.text = StringUtil.getInstance().getNewName(user.getName());
    const seconds = Math.max(0, ownPlayer().getServerTime() - user.getLoginTime());
    const ago = TimeFormatter.getInstance().getFormatBySecond(seconds, TimeFormatType.D_H_M_BEFORE);
    this.imgInfo.labTime.text = ago + GameUtil.getDictionaryByKey(TextId.lastSeenSuffix);
  }

  /** The shutters have opened, and he comes up behind the sill. */
  private appear(): void {
    Object.assign(this.imgRole, { y: this.sillHeight + 30, alpha: 0 });
    void clock.tween(this.imgRole, { y: this.sillHeight, alpha: 1 }, { ms: 320, ease: ease.backOut() });
  }

  /** The child looks up from his book. */
  lookUp(): void {
    if (this.friend) void clock.tween(this.imgRole, { y: this.sillHeight + 14 }, NOD);
  }

  initTips(): void {
    const { see_message = 0, get_gift = 0 } = this.friend ?? {};
    const isShown = see_message > 0 || get_gift > 0;
    this.imgTips.visible = isShown;
    if (isShown) {
      this.imgTips.imgIcon.skin = see_message ? MESSAGE : GIFT;
      // Not all bubbles at the same beat.
      if (!this.aniTips.isPlaying) clock.after(GameUtil.getRandomNum(100, 1001), this.pulse, this);
    } else {
      clock.cancel(this, this.pulse);
      this.aniTips.stop(0);
    }
  }

  private readonly pulse = (): void => this.aniTips.play(true);

  private takeWhatWaits(): void {
    const { friend } = this;
    if (!friend) return;
    const controller = FriendController.getInstance();
    if (friend.see_message) {
      controller.getModel().setCurControlFriend(friend);
      UIManager.getInstance().open(ScreenId.FriendMessage);
      EventCenter.event(EventName.HIDE_FRIEND_ACTIVE);
    } else if (friend.get_gift) {
      controller.reqGetFriend(friend.friend_id);
    }
  }
}
