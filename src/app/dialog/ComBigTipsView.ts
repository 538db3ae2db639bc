import type { Handler } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Align } from '#engine';
import { CONFIRM_X } from '#ui/skin/common/dialogButtons';
import { ComBigTipsUI } from '#ui/skin/dialog/ComBigTipsUI';
import { ComTipsView } from './ComTipsView';
import { markConfirm } from './confirmMark';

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
    const { boxHtml, btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    const { htmlContent } = boxHtml;
    htmlContent.restyle({ align });
    htmlContent.html = html;
    htmlContent.y = (boxHtml.height - htmlContent.contentHeight) / 2;

    const isAlone = mode === ComTipsView.OK || mode === ComTipsView.NO_CLOSE;
    btnCancel.visible = !isAlone;
    btnConfirm.x = isAlone ? 0 : CONFIRM_X;
    markConfirm(btnConfirm, { ad, onlyAd });
  }

  private finish(handler: Handler): void {
    handler?.();
    UIManager.getInstance().close(ScreenId.BigAlert);
  }
}
