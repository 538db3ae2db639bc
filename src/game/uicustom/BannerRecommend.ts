import { PlatformManager } from '#platform/PlatformManager';
import { AutoScrollListScript } from '#script/AutoScrollListScript';
import { BannerRecommendUI } from '#ui/skin/host/BannerRecommendUI';

/** More games than this wander by themselves. */
const RECOMMEND_START_SCROLL_VALUE = 4;

/** The host's other games, where a banner hasn't come. */
export class BannerRecommend extends BannerRecommendUI.Base {
  private readonly scroller = new AutoScrollListScript(this.listGame);
  private wanders = false;

  init(): void {
    const games = PlatformManager.getInstance().getSdk().recommendGameInfo ?? [];
    this.listGame.items = games;
    this.wanders = games.length > RECOMMEND_START_SCROLL_VALUE;
    this.scroller.init(this.wanders);
  }

  show(): void {
    this.visible = true;
    if (this.wanders) this.scroller.startLoop();
  }

  hide(): void {
    this.visible = false;
    this.scroller.clearLoop();
  }
}
