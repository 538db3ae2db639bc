import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock } from '#engine';
import { FriendLoadingUI } from '#ui/skin/friend/FriendLoadingUI';
import { FriendController } from './FriendController';
import { FriendDirector } from './friendHome/FriendDirector';

const MOST_DOTS = 3;
/** Without an answer the guest finds the home as he knows it. */
const LONGEST_WAIT_MS = 3000;

/** The way to a friend. When it has become dark, and the guest knows how things are there now, the home is fetched. */
export class FriendLoadingView extends BaseView<typeof FriendLoadingUI> {
  private isDark = false;
  private hasNews = false;

  constructor(layer: UILayer) {
    super(layer, FriendLoadingUI);
  }

  override initUI(): void {
    super.initUI();
    this.isDark = this.hasNews = false;
    this.whileOpen(this.ui.ani1.onEnd(() => this.arrive({ isDark: true })));
    this.whileOpen(EventCenter.listen(EventName.GET_FRIEND_DETAIL_INFO, () => this.arrive({ hasNews: true })));
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.photo.labText.showEffect(GameUtil.getDictionaryByKey(31), MOST_DOTS);
    this.ui.ani1.play();
    FriendController.getInstance().lookAtFriends();
    clock.after(LONGEST_WAIT_MS, () => this.arrive({ hasNews: true }), this);
  }

  private arrive(news: { isDark?: true; hasNews?: true }): void {
    Object.assign(this, news);
    if (!this.isDark || !this.hasNews) return;
    // He goes in once, whatever he hears later.
    this.isDark = false;
    this.visit();
  }

  private visit(): void {
    const controller = FriendController.getInstance();
    const friend = controller.getModel().getCurControlFriend();
    if (friend?.user) controller.visitFriend(new FriendDirector(friend.user, friend.room));
  }
}
