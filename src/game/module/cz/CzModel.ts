import { BaseModel } from '#app/base/BaseModel';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { SECONDS_PER_DAY } from '#protocol/constants';
import { BuyType } from '#protocol/enums/BuyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import type { LimitedOffer, PurchaseRecord } from '#protocol/routes/shopHandler';
import { ownPlayer } from '#session/ownPlayer';
import { cardOffers, type Good, gasBagFactor, giftOffers, goodOfSku, hasCard, hasCollectorsCard } from './czRules';

type PurchaseMap = Record<string, Record<string, PurchaseRecord>>;

/** Extra draws of the wheel where the table says nothing. */
const MORE_DRAWS = 3;
/** Endings of the names under which the store sells one thing at several prices. */
const GiftPrice = { normal: '01', weekend: '02', offer: '03' } as const;
const CardPrice = { normal: '01', afterFirstPack: '02', afterPass: '03', afterCard: '04' } as const;

/** What the player has bought, what is on offer, and what the store asks for it. */
export class CzModel extends BaseModel {
  private shopRecord: PurchaseMap = {};
  private purchaseRecord = false;
  private discountRecord: Record<string, LimitedOffer> = {};
  /** The purchase started last. */
  private buyRecord?: Good & { skuid: string };

  // ---- what the server tells ----

  initRecord(purchases: PurchaseMap = {}): void {
    this.shopRecord = purchases;
  }

  initPurchaseRecord(paid?: Record<string, unknown>): void {
    if (paid) this.purchaseRecord = Object.keys(paid).some(Boolean);
  }

  initDiscountRecord(offers: Record<string, LimitedOffer> = {}): void {
    this.discountRecord = offers;
  }

  updateRecord(record?: PurchaseRecord): void {
    if (record) this.shopRecord[record.type] = { ...this.shopRecord[record.type], [record.id]: record };
  }

  setPurchaseRecord(): void {
    this.purchaseRecord = true;
  }

  updateDiscountRecord(offer?: LimitedOffer): void {
    if (offer) this.discountRecord[offer.id] = offer;
  }

  createBuyRecord(type: BuyType, id: number, skuid: string): void {
    this.buyRecord = { type, id, skuid };
  }

  // ---- what was bought ----

  getPurchaseRecord(): boolean {
    return this.purchaseRecord;
  }

  getGiftByTimes(id: number): number {
    return this.timesBought(BuyType.Gift, id);
  }

  getGasBagByTimes(id: number): number {
    return this.timesBought(BuyType.GasBag, id);
  }

  getFirstPayRecord(id: number): number {
    return this.timesBought(BuyType.FirstPack, id);
  }

  getCollectCardRecordBuy(): boolean {
    return Object.keys(this.shopRecord[BuyType.CollectionMonthCard] ?? {}).length > 0;
  }

  getGiftLimit(id: number): boolean {
    return isUsedUp(rowOf(ConfigTable.PAY_GIFT, id), this.getGiftByTimes(id));
  }

  getGasBagLimit(id: number): boolean {
    return isUsedUp(rowOf(ConfigTable.PAY_GASBAG, id), this.getGasBagByTimes(id));
  }

  /** The first time a tier of flowers is bought it brings twice as many. */
  getRechargeIsFirstById(id: number): boolean {
    return (ownPlayer().getFirstPay() & (1 << (id - 1))) === 0;
  }

  private timesBought(type: BuyType, id: number): number {
    return this.shopRecord[type]?.[id]?.num ?? 0;
  }

  // ---- limited offers ----

  /** The offer as long as it lasts. */
  getDiscountRecordExistById(id: TouchPackId): LimitedOffer | null {
    const offer = this.discountRecord[id];
    return offer && offer.time >= ownPlayer().getServerTime() ? offer : null;
  }

  getGiftDiscountRecordById(id: number): LimitedOffer | null {
    const offer = giftOffers[id];
    return offer ? this.getDiscountRecordExistById(offer) : null;
  }

  /** The offer of the first pack, which is bought once. */
  getFirstPackOffer(): LimitedOffer | null {
    return this.getFirstPayRecord(1) ? null : this.getDiscountRecordExistById(TouchPackId.Pack_First);
  }

  /** The offer of the card for collectors that is running, for who never had one. */
  getCardOffer(): LimitedOffer | null {
    if (this.getCollectCardRecordBuy()) return null;
    return cardOffers.map((id) => this.getDiscountRecordExistById(id)).find(Boolean) ?? null;
  }

  checkGiftClothesNeedShow(): boolean {
    return this.mayOfferGift(1);
  }

  checkGiftCardsNeedShow(): boolean {
    return this.mayOfferGift(2);
  }

  checkGiftAdvJumpNeedShow(): boolean {
    return this.mayOfferGift(3);
  }

  private mayOfferGift(id: number): boolean {
    return !this.discountRecord[giftOffers[id]!] && !this.getGiftLimit(id);
  }

  checkFirstPackNeedShow(): boolean {
    return !this.discountRecord[TouchPackId.Pack_First];
  }

  checkCollectPackNeedShow(): boolean {
    return !cardOffers.some((id) => this.discountRecord[id]);
  }

  // ---- names and prices of the store ----

  /** Under which name the store sells a gift pack today. */
  getCurGiftSkuidById(id: number): string | undefined {
    const isWeekend = TimeFormatter.getInstance().getIsWeekendBySecond();
    const price = this.getGiftDiscountRecordById(id)
      ? GiftPrice.offer
      : isWeekend
        ? GiftPrice.weekend
        : GiftPrice.normal;
    return skuOf(ConfigTable.PAY_GIFT, id, price);
  }

  getGiftNormalPrice(id: number): string {
    return this.getPriceBySkuid(skuOf(ConfigTable.PAY_GIFT, id, GiftPrice.normal));
  }

  getGiftPackPrice(id: number): string {
    return this.getPriceBySkuid(skuOf(ConfigTable.PAY_GIFT, id, GiftPrice.offer));
  }

  getNormalCollectSkuid(): string | undefined {
    return cardSku(CardPrice.normal);
  }

  getFirstPackCollectSkuid(): string | undefined {
    return cardSku(CardPrice.afterFirstPack);
  }

  getPassPackCollectSkuid(): string | undefined {
    return cardSku(CardPrice.afterPass);
  }

  getDiscountCollectSkuid(): string | undefined {
    return cardSku(CardPrice.afterCard);
  }

  /** The host's price of a product as a text, and dots until it has told one. */
  getPriceBySkuid(sku?: string): string {
    return priceOf(sku) ?? '...';
  }

  isSold(sku: string): boolean {
    return priceOf(sku) !== undefined;
  }

  /** What the store has sold, also when it tells of it days later. */
  getTypeAndIdBySkuid(sku: string): Good | null {
    if (this.buyRecord?.skuid === sku) return { type: this.buyRecord.type, id: this.buyRecord.id };
    return goodOfSku(sku, (table) => ConfigManager.getInstance().getDataByNameFromArray(table) ?? []);
  }

  // ---- month cards ----

  getMonthCardExist(): boolean {
    return hasCard({ monthcard: ownPlayer().getMonthCard() }, ownPlayer().getServerTime());
  }

  getMonthCardType(): MonthCardType {
    return ownPlayer().getMonthCardType();
  }

  getIsCollectMonthCard(): boolean {
    const card = { monthcard: ownPlayer().getMonthCard(), monthcard_type: this.getMonthCardType() };
    return hasCollectorsCard(card, ownPlayer().getServerTime());
  }

  /** In days, the one that has begun included. */
  getMonthCardRemaining(): number {
    if (!this.getMonthCardExist()) return 0;
    return Math.ceil((ownPlayer().getMonthCard() - ownPlayer().getServerTime()) / SECONDS_PER_DAY);
  }

  getTodayCangetMonthCardReward(): boolean {
    return this.getMonthCardExist() && ownPlayer().getMonthCardFlag() === 0;
  }

  /** Draws of the wheel that a card adds each day, for whoever has one. */
  getTurntableAdd(): number {
    const row = this.getMonthCardType() === MonthCardType.Normal ? 1 : 2;
    return rowOf(ConfigTable.PAY_MONTHCARD, row)?.daily_turntable_max ?? MORE_DRAWS;
  }

  // ---- coins for flowers ----

  /** What part of its price a pack of coins costs this player; `discount` is the pack's own percentage for collectors. */
  getOilDiscount(discount: number): number {
    const steps = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PAY_GASBAG_DISCOUNT) ?? [];
    return gasBagFactor(steps, ownPlayer().getFlower(), this.getIsCollectMonthCard() ? discount : undefined);
  }
}

function rowOf<Name extends keyof Tables>(table: Name, id: number): Tables[Name] | null {
  return ConfigManager.getInstance().getDataByIdFromObject(table, id) as Tables[Name] | null;
}

function skuOf(table: 'pay_gift' | 'pay_monthcard', id: number, price: string): string | undefined {
  const stem = rowOf(table, id)?.skuid;
  return stem && stem + price;
}

const cardSku = (price: string) => skuOf(ConfigTable.PAY_MONTHCARD, 2, price);

/** What isn't on sale any more counts as used up. */
function isUsedUp(row: { daily_limit: number } | null, times: number): boolean {
  return !row || (row.daily_limit > 0 && times >= row.daily_limit);
}

const priceOf = (sku: string | undefined): string | undefined =>
  PlatformManager.getInstance()
    .getSdk()
    .mallInfo?.find(({ skuId }) => skuId === sku)?.price;
