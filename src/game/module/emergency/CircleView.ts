import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { CircleUI } from '#ui/skin/emergency/CircleUI';
import { EmergencyController } from './EmergencyController';
import { postOf } from './runtime/CircleBase';
import { CircleCellType, type CircleRow } from './runtime/CircleCell';
import { CircleList } from './runtime/CircleList';
import { SwipeCloseInput } from './runtime/SwipeCloseInput';

/** What a task sends the player here for. */
enum CircleGuide {
  Nothing = 0,
  Like = 1,
  Comment = 2,
}

const HEADER_HEIGHT = 600;

/** Everything the family has posted, the newest first. */
export class CircleView extends BaseView<typeof CircleUI> {
  private list: CircleList | undefined;

  constructor(layer: UILayer) {
    super(layer, CircleUI);
    this.setResources(['circleImg/photo005.jpg']);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, pnlContent } = this.ui.TOP_CENTER;
    this.closeBy(btnClose);
    this.list = new CircleList(pnlContent);
    const swipe = new SwipeCloseInput(this.ui, () => UIManager.getInstance().closeView(this));
    this.whileOpen(() => swipe.destroy());
    this.whileOpen(() => this.list?.stop());
    this.listen(EventName.CIRCLE_ADD_LIKE, (post: number, isOwn: boolean) => {
      if (isOwn) this.showOwnLike();
      this.list?.redraw(post);
    });
    const changes = [
      EventName.CIRCLE_CANCEL_LIKE,
      EventName.CIRCLE_ADD_COMMENT,
      EventName.CIRCLE_DELETE_COMMENT,
    ] as const;
    this.listen(changes, (post) => this.list?.redraw(post));
    this.listen(EventName.CircleTalkRefresh, () => this.list?.redrawAll());
  }

  override open(guide = CircleGuide.Nothing): void {
    this.list?.fill(this.rows());
    if (guide !== CircleGuide.Nothing) clock.endOfFrame(() => this.showDir(guide), this);
    const events = EmergencyController.getInstance().getModel();
    events.removeEmergencyProcessingInfosByType(EmergencyType.Friends);
    events.changeFriendCircleRed(false);
  }

  override onResize(): void {
    super.onResize();
    // The posts begin at the screen's very top; only the bar above them goes down with a notch.
    const { uiOffsetY, screenHeight } = ScreenAdapter.ins;
    this.view?.TOP_CENTER.pnlContent.place({ y: -uiOffsetY, h: screenHeight });
  }

  private showOwnLike(): void {
    this.ui.MIDDLE_CENTER.aniLike.play();
    AudioManager.getInstance().playSound(SoundName.HEART);
  }

  private rows(): CircleRow[] {
    const events = EmergencyController.getInstance().getModel();
    const posts = events
      .getEmergencyCompleteInfosByType(EmergencyType.Friends)
      .filter(postOf)
      .sort((one, other) => other.completed_time - one.completed_time)
      .map((post) => {
        const isUnread = events.getgetEmergencyProcessingInfoById(post.event_id) !== undefined;
        return { type: CircleCellType.Base, post, isUnread };
      });
    return [{ type: CircleCellType.Top }, ...posts, { type: CircleCellType.Empty }];
  }

  /** Points at what the player came for, under the newest post. */
  private showDir(guide: CircleGuide): void {
    this.ui.TOP_CENTER.pnlContent.scrollY = HEADER_HEIGHT;
    const post = this.list?.firstPost;
    if (!post || !PlatformManager.getInstance().getSdk().fingerAllow) return;
    // The hand reaches over the post below.
    post.order = 1;
    const { btnLike, btnComment } = post.viewBase.comment;
    GameUtil.addFingerGuide(post.viewBase, guide === CircleGuide.Like ? btnLike : btnComment);
  }
}
