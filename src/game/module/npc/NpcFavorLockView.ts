import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { LockPhotoUI } from '#ui/skin/out/LockPhotoUI';
import { NpcController } from './NpcController';
import { schoolOf } from './runtime/schoolOf';

/** A photo with a partner that nobody has taken yet, and what leads to it. */
export class NpcFavorLockView extends BaseView<typeof LockPhotoUI> {
  constructor(layer: UILayer) {
    super(layer, LockPhotoUI);
    this.setResources(['outStory.json', 'illustration.json']);
  }

  override initUI(): void {
    super.initUI();
    const { btnBuy, lbTips } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(this.ui.bgMask);
    // Friendship isn't for sale.
    btnBuy.visible = lbTips.visible = false;
  }

  override open(event?: Tables['partner_event'], stage = -1): void {
    if (!event) return;
    const texts = StringUtil.getInstance();
    const red = (text: string | number) => texts.getRedHtml(text);
    const school = schoolOf(stage);
    const when = school && texts.getStringFormatByKey(TextId.atStage, school);
    const partner = NpcController.getInstance().getModel().getNpcById(event.partner_id)?.name ?? '';
    const how = texts.getStringFormatByKey(TextId.unlockedByFavour, red(partner), red(event.likability));
    const { htmlContent } = this.ui.MIDDLE_CENTER.boxPanel.boxHtml;
    htmlContent.init(when + how, { size: 24, bold: true, align: 'center', valign: 'middle', leading: 14 });
  }
}
