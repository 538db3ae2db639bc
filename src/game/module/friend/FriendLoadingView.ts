import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { FriendLoadingUI } from '#ui/skin/friend/FriendLoadingUI';
import { FriendController } from './FriendController';
import { FriendDirector } from './friendHome/FriendDirector';

const MOST_DOTS = 3;

/** The way to a friend. When it has become dark, his home is fetched. */
export class FriendLoadingView extends BaseView<typeof FriendLoadingUI> {
  constructor(layer: UILayer) {
    super(layer, FriendLoadingUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.ani1.onEnd(() => this.visit()));
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.photo.labText.showEffect(GameUtil.getDictionaryByKey(TextId.onTheWayToFriend), MOST_DOTS);
    this.ui.ani1.play();
  }

  private visit(): void {
    const controller = FriendController.getInstance();
    const friend = controller.getModel().getCurControlFriend();
    if (friend?.user) controller.visitFriend(new FriendDirector(friend.user, friend.room));
  }
}
