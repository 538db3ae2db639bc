import type { Handler } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PolicyTipsUI } from '#ui/skin/dialog/PolicyTipsUI';

/** Asks for consent to the privacy notice, on hosts that demand it before the login. */
export class PolicyTipsView extends BaseView<typeof PolicyTipsUI> {
  private confirmFunction: Handler = null;
  private cancelFunction: Handler = null;

  constructor(layer: UILayer) {
    super(layer, PolicyTipsUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnConfirm.onTap(() => this.finish(this.confirmFunction)));
    this.whileOpen(btnCancel.onTap(() => this.finish(this.cancelFunction)));
  }

  override open(confirm: Handler = null, cancel: Handler = null): void {
    this.confirmFunction = confirm;
    this.cancelFunction = cancel;
  }

  private finish(handler: Handler): void {
    handler?.();
    UIManager.getInstance().close(ScreenId.Policy);
  }
}
