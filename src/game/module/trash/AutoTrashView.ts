import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { AutoTrashViewUI } from '#ui/skin/room/AutoTrashViewUI';

/** Automatic cleaning for an advertisement. */
export class AutoTrashView extends BaseView<typeof AutoTrashViewUI> {
  constructor(layer: UILayer) {
    super(layer, AutoTrashViewUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(this.ui.bgMask.onTap(() => this.leave()));
    this.whileOpen(btnCancel.onTap(() => this.leave()));
    this.whileOpen(btnConfirm.onTap(() => this.startCleaning()));
  }

  override open(): void {
    this.whileOpen(showBanner());
    const text = StringUtil.getInstance();
    const minutes = HomeController.getInstance().getModel().getAutoCleanTimeCfg();
    this.ui.MIDDLE_CENTER.boxPanel.htmlContent.html = text.getStringFormatByKey(
      TextId.callSweeper,
      text.getRedHtml(minutes),
    );
  }

  private startCleaning(): void {
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.splittingProcess(AdReason.AutoTrash, () => {
      HomeController.getInstance().beginAutoGarbage();
      this.leave();
    });
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.AutoTrash);
  }
}
