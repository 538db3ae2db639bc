import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock } from '#engine';
import { BannerTipsUI } from '#ui/skin/tips/BannerTipsUI';

const FADE_MS = 500;

/** The panel with good advice at the bottom of the screen; each time it appears it knows something else. */
export class BannerTips extends BannerTipsUI.Base {
  private n_TipsIndex = 0;

  constructor() {
    super();
    this.visible = false;
  }

  showBanner(fadeMs = FADE_MS): void {
    const { screenWidth, screenHeight, uiScale } = ScreenAdapter.ins;
    this.updateJson();
    // Low enough to leave a dialog's buttons free.
    const y = screenHeight - this.height * 0.47 * uiScale;
    this.place({ x: screenWidth / 2, y, scale: uiScale, visible: true, alpha: 0 });
    UILayers.getInstance().UI_Tips.addChild(this);
    void clock.tween<BannerTips>(this, { alpha: 1 }, { ms: fadeMs });
  }

  hideBanner(fadeMs = FADE_MS): void {
    void clock.tween<BannerTips>(this, { alpha: 0 }, { ms: fadeMs, onEnd: () => this.takeOff() });
  }

  private takeOff(): void {
    this.visible = false;
    this.removeFromParent();
  }

  private updateJson(): void {
    const tips = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.TIPS) ?? [];
    this.lblTips.text = tips[this.n_TipsIndex]?.content ?? '';
    this.n_TipsIndex = tips.length > 0 ? (this.n_TipsIndex + 1) % tips.length : 0;
  }
}
