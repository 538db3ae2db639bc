import type { Handler } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Align } from '#engine';
import { ComBigTipsUI } from '#ui/skin/dialog/ComBigTipsUI';
import { fillAlert } from './fillAlert';

/** An alert with room for a long message. Open it through `GameUtil.showBigAlertByContent`. */
export class ComBigTipsView extends BaseView<typeof ComBigTipsUI> {
  private confirmFunction: Handler = null;
  private cancelFunction: Handler = null;

  constructor(layer: UILayer) {
    super(layer, ComBigTipsUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnConfirm.onTap(() => this.finish(this.confirmFunction)));
    this.whileOpen(btnCancel.onTap(() => this.finish(this.cancelFunction)));
  }

  /** The close handler is there for callers that treat both alerts alike: this one has no button for it. */
  override open(
    mode: number,
    html: string,
    confirm: Handler = null,
    cancel: Handler = null,
    _close: Handler = null,
    ad = false,
    onlyAd = false,
    align: Align = 'center',
  ): void {
    this.confirmFunction = confirm;
    this.cancelFunction = cancel;
    const { boxPanel } = this.ui.MIDDLE_CENTER;
    boxPanel.boxHtml.htmlContent.restyle({ align });
    fillAlert(boxPanel, mode, html, { ad, onlyAd });
  }

  private finish(handler: Handler): void {
    handler?.();
    UIManager.getInstance().close(ScreenId.BigAlert);
  }
}
