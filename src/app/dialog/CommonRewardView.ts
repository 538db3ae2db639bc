import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { ownPlayer } from '#session/ownPlayer';
import { CommonRewardUI } from '#ui/skin/dialog/CommonRewardUI';
import { RewardView } from './RewardView';

/** Edges of the panel around several goods. */
const ABOVE_GOODS = 112;
const BELOW_GOODS = 54;
const BESIDE_GOODS = 44;
const HINT_GAP = 62;
/** From one of them to the next. */
const PITCH = 176;
const COLUMNS = 3;

/** Shows what the player has just been given: one thing with how many of its kind he owns now, or several. */
export class CommonRewardView extends RewardView<typeof CommonRewardUI> {
  /** All that came since the screen was opened. */
  private rewards: readonly Reward[] = [];

  constructor(layer: UILayer) {
    super(layer, CommonRewardUI);
  }

  override initData(): void {
    this.rewards = [];
  }

  override open(what: ItemType | readonly Reward[], num = 1): void {
    super.open();
    this.rewards = [...this.rewards, ...(typeof what === 'number' ? [{ type: what, num }] : what)];
    const { window, imgIcon, spFlag, labNum, txtDesc, lstGoods } = this.ui.MIDDLE_CENTER.boxPanel;
    const isOne = this.rewards.length === 1;
    for (const part of [window, imgIcon, spFlag, labNum, txtDesc]) part.visible = isOne;
    lstGoods.visible = !isOne;
    if (isOne) this.showOne(this.rewards[0]);
    else this.showAll();
  }

  protected override leave(): void {
    this.rewards = [];
    super.leave();
  }

  private showOne({ type, id, num }: Reward): void {
    const { imgIcon, lblTitle, labNum, txtDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    const texts = StringUtil.getInstance();
    imgIcon.skin = GameUtil.getRewardSkinByType(type, id);
    lblTitle.text = texts.getStringFormatByKey(TextId.itemGained, GameUtil.getItemCHN(type));
    labNum.text = `x${num}`;
    const owned = ownedOf(type);
    txtDesc.text = owned === undefined ? '' : texts.getStringFormatByKey(TextId.nowOwned, owned);
  }

  /** The panel is as large as the goods need it. */
  private showAll(): void {
    const { boxPanel, imgContinue } = this.ui.MIDDLE_CENTER;
    const { panel, lblTitle, lstGoods } = boxPanel;
    lblTitle.text = StringUtil.getInstance().getStringFormatByKey(TextId.itemGained, '');
    lstGoods.items = this.rewards;
    const height = ABOVE_GOODS + lstGoods.height + BELOW_GOODS;
    const top = -height / 2;
    lstGoods.x = 8 - (Math.min(this.rewards.length, COLUMNS) * PITCH) / 2;
    panel.place({ x: lstGoods.x - BESIDE_GOODS, y: top, w: 2 * (BESIDE_GOODS - lstGoods.x), h: height });
    lblTitle.y = top + 62;
    lstGoods.y = top + ABOVE_GOODS;
    imgContinue.y = -top + HINT_GAP;
  }
}

function ownedOf(type: ItemType): number | undefined {
  const user = ownPlayer();
  switch (type) {
    case ItemType.TALENT_CARD:
      return user.getTalentCdNum();
    case ItemType.OUT_SPEED_CARD:
      return user.getOutCdNum();
    case ItemType.ADV_JUMP:
      return user.getAdvJump();
    default:
      return undefined;
  }
}
