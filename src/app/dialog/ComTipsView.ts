import type { Handler } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ComTipsUI } from '#ui/skin/dialog/ComTipsUI';
import { AlertMode } from './AlertMode';
import { fillAlert } from './fillAlert';

/**
 * The alert: a message or a question with one or two buttons. Open it through `GameUtil.showAlertByKey`. A new request
 * replaces the one that is shown, whose handlers never run then.
 */
export class ComTipsView extends BaseView<typeof ComTipsUI> {
  static readonly OK = AlertMode.OK;
  static readonly CANCEL = AlertMode.CANCEL;
  static readonly NO_CLOSE = AlertMode.NO_CLOSE;

  private confirmFunction: Handler = null;
  private cancelFunction: Handler = null;
  private closeFunction: Handler = null;
  private isBannerShown = false;

  constructor(layer: UILayer) {
    super(layer, ComTipsUI);
  }

  override initUI(): void {
    super.initUI();
    // Above whatever is open: that may wait for a line which only comes back when this is answered.
    this.ui.order = Number.POSITIVE_INFINITY;
    const { btnConfirm, btnCancel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnConfirm.onTap(() => this.finish(this.confirmFunction)));
    this.whileOpen(btnCancel.onTap(() => this.finish(this.cancelFunction)));
    this.whileOpen(btnClose.onTap(() => this.finish(this.closeFunction)));
  }

  override open(
    mode: number,
    html: string,
    confirm: Handler = null,
    cancel: Handler = null,
    close: Handler = null,
    ad = false,
    onlyAd = false,
    showBanner = false,
    isFullAd = false,
  ): void {
    this.confirmFunction = confirm;
    this.cancelFunction = cancel;
    this.closeFunction = close;
    const { boxPanel } = this.ui.MIDDLE_CENTER;
    fillAlert(boxPanel, mode, html, { ad, onlyAd, isFullAd });
    boxPanel.btnClose.visible = false;
    if (showBanner) {
      this.isBannerShown = true;
      PlatformManager.getInstance().getSdk().showBanner();
    }
  }

  override close(): void {
    super.close();
    // A later request without the banner may have replaced the one that brought it.
    if (this.isBannerShown) PlatformManager.getInstance().getSdk().hideBanner();
    this.isBannerShown = false;
  }

  private finish(handler: Handler): void {
    handler?.();
    UIManager.getInstance().close(ScreenId.Alert);
  }
}
