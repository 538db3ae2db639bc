import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideOutUI } from '#ui/skin/guide/GuideOutUI';
import { outResources } from '#ui/skin/out/OutUI';
import { OutController } from './OutController';

const SECONDS = 5;

/** The father suggests how long to stay out. In the guide it is a few seconds, whatever else he shows. */
export class GuideOutView extends BaseView<typeof GuideOutUI> {
  constructor(layer: UILayer) {
    super(layer, GuideOutUI);
    this.setResources(outResources);
  }

  override initUI(): void {
    super.initUI();
    const { boxLeft, boxOut, boxRight } = this.ui.MIDDLE_CENTER.boxPanel;
    const texts = StringUtil.getInstance();
    const time = (text: TextId, length: number) => texts.getStringFormatByKey(text, texts.getRedHtml(length));
    boxLeft.html1.html = time(TextId.longOutingInMinutes, 60);
    boxOut.html2.html = time(TextId.shortOutingInSeconds, SECONDS);
    boxRight.html3.html = time(TextId.middleOutingInMinutes, 30);
    this.whileOpen(boxOut.btnTime.onTap(() => this.onBtnTime()));
  }

  override open(): void {
    const { htmlContent } = this.ui.MIDDLE_CENTER.boxPanel.spContent;
    htmlContent.html = StringUtil.getInstance().getStringFormatByKey(TextId.walkWithFatherFirst, SECONDS);
  }

  private onBtnTime(): void {
    UIManager.getInstance().close(ScreenId.GuideOut);
    OutController.getInstance().reqGuideOut();
  }
}
