import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { itemPicture } from '#game/module/out/runtime/itemPicture';
import { WorkingController } from '#game/module/working/WorkingController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ExchangeCostType } from '#protocol/enums/ExchangeCostType';
import { ItemType } from '#protocol/enums/ItemType';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { WeekendExchangeItemUI } from '#ui/skin/weekend/WeekendExchangeItemUI';
import { WeekendController } from '../WeekendController';

type Row = Tables['weekend_exchange'];

const ICON_SCALES: Partial<Record<ItemType, number>> = {
  [ItemType.STAR]: 1.35,
  [ItemType.FLOWER]: 1.3,
  [ItemType.MONEY]: 1.32,
  [ItemType.ClothingChip]: 1.32,
  [ItemType.PetInterAction]: 0.5,
  [ItemType.OUT_ITEM]: 0.65,
};

/** Something that is given for stars, coins or an advertisement. */
export class ExchangeItem extends WeekendExchangeItemUI.Base {
  private cfg?: Row;

  constructor() {
    super();
    this.btn.onTap(() => this.buy());
    listenWhileThere(this, () => this.showPrice(), EventName.UPDATE_ADV_JUMP);
    listenWhileThere(this, () => this.updateData(), EventName.WEEKEND_EXCHANGE_UPDATE);
  }

  private get exchanged(): number {
    return WeekendController.getInstance()
      .getModel()
      .getExchangeTimesInfoById(this.cfg?.id ?? 0);
  }

  init(row: Row): void {
    this.cfg = row;
    this.imgTag.visible = row.tag !== '';
    if (row.tag) this.imgTag.skin = `weekend/${row.tag}.png`;
    this.imgType.skin = iconOf(row);
    this.imgType.scale.set(ICON_SCALES[row.type] ?? 1);
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    this.fontNum.value = GameUtil.convertNum(row.type === ItemType.MONEY ? row.num * perSecond : row.num);
    this.showPrice();
    this.updateData();
  }

  private showPrice(): void {
    if (!this.cfg) return;
    const { cost_type, cost } = this.cfg;
    const [skin, scale] = {
      [ExchangeCostType.Ad]: [GameUtil.getAdUrlByPlatform(), 1] as const,
      [ExchangeCostType.Coin]: ['home/zjm_icon_06.png', 0.8] as const,
      [ExchangeCostType.Star]: ['home/zmhd_icon_02.png', 0.85] as const,
    }[cost_type];
    const { ingBtnType, fontNeed, imgBuy } = this.btn;
    ingBtnType.skin = skin;
    ingBtnType.scale.set(scale);
    this.btn.tone = cost_type === ExchangeCostType.Ad ? 'violet' : 'mint';
    imgBuy.visible = cost_type === ExchangeCostType.Ad;
    fontNeed.visible = !imgBuy.visible;
    fontNeed.value = cost;
  }

  updateData(): void {
    if (!this.cfg) return;
    const { exchange_max } = this.cfg;
    this.labDesc.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.exchangesDone,
      this.exchanged,
      exchange_max,
    );
    this.btn.gray = this.exchanged >= exchange_max;
  }

  private buy(): void {
    if (!this.cfg) return;
    const { id, cost, cost_type, exchange_max, type } = this.cfg;
    const exchange = () => WeekendController.getInstance().getMsg().reqExchange(id);
    if (!TimeFormatter.getInstance().getIsWeekendBySecond()) {
      GameUtil.flyTipsByKey(TextId.exchangeOpensAtWeekends);
    } else if (this.exchanged >= exchange_max) {
      GameUtil.flyTipsByKey(TextId.noExchangesLeftToday);
    } else if (cost_type === ExchangeCostType.Ad) {
      PlatformManager.getInstance().getSdk().splittingProcess(AdReason.BuyStar, exchange, false, ShareType.None);
    } else if (cost_type === ExchangeCostType.Coin) {
      if (ownPlayer().getServerMoney() >= cost) exchange();
      else GameUtil.flyTipsByKey(TextId.notEnoughCoinsForExchange);
    } else if (ownPlayer().getStar() < cost) {
      GameUtil.flyTipsByKey(TextId.notEnoughLuckyStars);
    } else if (type === ItemType.ENERGY && ownPlayer().isFullOfEnergy()) {
      GameUtil.flyTipsByKey(TextId.keepStarsForLater);
    } else {
      if (type === ItemType.MONEY) GameUtil.showMoneyEffect(this.btn, 10, 250);
      exchange();
    }
  }
}

function iconOf({ type, item_id }: Row): string {
  const tables = ConfigManager.getInstance();
  if (type === ItemType.PetInterAction)
    return `petIcon/${tables.getDataByIdFromObject(ConfigTable.CAT_INTER, item_id)?.img_inter}.png`;
  const item = type === ItemType.OUT_ITEM && tables.getDataByIdFromObject(ConfigTable.OUT_ITEM, item_id);
  return item ? itemPicture(item) : GameUtil.getRewardSkinByType(type);
}
