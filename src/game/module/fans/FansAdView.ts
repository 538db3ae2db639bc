import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { FansAdUI } from '#ui/skin/fans/FansAdUI';
import { FansController } from './FansController';

/** More likes for a video. */
export class FansAdView extends BaseView<typeof FansAdUI> {
  constructor(layer: UILayer) {
    super(layer, FansAdUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel;
    payByAdvert(btnConfirm);
    this.closeBy(btnCancel);
    this.whileOpen(btnConfirm.onTap(() => this.watch()));
  }

  private watch(): void {
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.splittingProcess(AdReason.FansAd, () => FansController.getInstance().addLikeNum());
  }
}
