import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { hostSettings } from '#platform/miniGame/hostSettings';
import { HalfRecommedUI } from '#ui/skin/host/HalfRecommedUI';

/** The other games that the deployment promotes. */
export class HalfRecommendView extends BaseView<typeof HalfRecommedUI> {
  constructor(layer: UILayer) {
    super(layer, HalfRecommedUI);
  }

  override initUI(): void {
    super.initUI();
    const { ani2, MIDDLE_CENTER } = this.ui;
    this.whileOpen(MIDDLE_CENTER.paper.btnClose.onTap(() => ani2.play()));
    this.whileOpen(ani2.onEnd(() => UIManager.getInstance().close(ScreenId.HalfRecommend)));
  }

  override open(): void {
    this.ui.ani1.play();
    this.ui.MIDDLE_CENTER.paper.listGame.items = hostSettings.promotedGames;
  }
}
