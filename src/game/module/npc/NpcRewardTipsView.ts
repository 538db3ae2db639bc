import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { RewardView } from '#app/dialog/RewardView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import type { Tables } from '#content/table';
import { ClothesRewardUI } from '#ui/skin/clothes/ClothesRewardUI';

type Keepsake = Tables['partner_fetter'];
type Lost = Tables['partner_lost_item'];

/** A keepsake that a partner has just given him, or something lost that he has picked up. */
export class NpcRewardTipsView extends RewardView<typeof ClothesRewardUI> {
  protected override readonly heldMs = 600;
  private isLost = false;

  constructor(layer: UILayer) {
    super(layer, ClothesRewardUI);
  }

  override getResources(item?: Keepsake | Lost): ResourceList {
    return [item && 'effect' in item ? 'NpcAssets/keepsakes.json' : 'NpcAssets.json'];
  }

  override open(item?: Keepsake | Lost, isLost = false): void {
    super.open();
    this.isLost = isLost;
    const { imgIcon, spFlag, labNum, lblName, boxClother, boxTips, boxTitle } = this.ui.MIDDLE_CENTER.boxPanel;
    labNum.visible = boxClother.visible = false;
    lblName.visible = true;
    spFlag.visible = boxTitle.visible = boxTips.visible = !isLost;
    if (isLost) this.ui.bgMask.alpha = 0;
    if (!item) return;
    lblName.text = item.name;
    imgIcon.skin = 'effect' in item ? `NpcAssets/${item.icon}` : 'NpcAssets/icon_fuc_02.png';
    if (!('effect' in item)) return;
    boxTitle.lblTitle.text = GameUtil.getDictionaryByKey(TextId.keepsakeGained);
    boxTips.txtTips.text = effectText(item);
  }

  override close(): void {
    if (this.isLost) EventCenter.event(EventName.NPC_PICK_EFFECT);
  }
}

/** What a keepsake does. */
export function effectText({ effect }: Keepsake): string {
  const { name, value } = GameUtil.getSplitRewardType(effect);
  return StringUtil.getInstance().getStringFormatByKey(TextId.keepsakeShortensStudy, name, value);
}
