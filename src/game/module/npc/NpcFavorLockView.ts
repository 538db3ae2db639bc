/*
 * Explains why a photo with a partner is still missing. The text depends on the event's state in
 * the model: completed with no photo, outgrown in this life, or still within reach, in which case
 * it names the school stage, the partner and the favour needed. The view itself is a photo lock
 * screen with its buying controls hidden.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { LockPhotoUI } from '#ui/skin/out/LockPhotoUI';
import { NpcController } from './NpcController';
import { schoolOf } from './runtime/schoolOf';

type Event = Tables['partner_event'];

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

  override open(event?: Event, stage = -1): void {
    if (!event) return;
    const { htmlContent } = this.ui.MIDDLE_CENTER.boxPanel.boxHtml;
    htmlContent.init(wayTo(event, stage), { size: 24, bold: true, align: 'center', valign: 'middle', leading: 14 });
  }
}

function wayTo(event: Event, stage: number): string {
  const model = NpcController.getInstance().getModel();
  // Has to be asked before isPast, which is true for completed events too and would hide this more
  // exact reason.
  if (model.isOver(event)) return tr('那天选了另一个答案，<br/>照片没有拍成。<br/>重生后可以再选一次。');
  if (model.isPast(event)) return GameUtil.getDictionaryByKey(TextId.photoWaitsForNextLife);
  const texts = StringUtil.getInstance();
  const red = (text: string | number) => texts.getRedHtml(text);
  const school = schoolOf(stage);
  // If schoolOf gives an empty name, when stays empty as well and the text starts with the favour
  // that is needed.
  const when = school && texts.getStringFormatByKey(TextId.atStage, school);
  // A partner who isn't in the table leaves a gap in the sentence instead of stopping it.
  const partner = model.getNpcById(event.partner_id)?.name ?? '';
  const how = texts.getStringFormatByKey(TextId.unlockedByFavour, red(partner), red(event.likability));
  return when + how;
}
