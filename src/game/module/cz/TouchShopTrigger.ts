import { Singleton } from '#app/base/Singleton';
import { configValue } from '#app/config/configValue';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import type { CzModel } from './CzModel';

/** Places in a chain of tasks are counted from here in each stage. */
const ORDERS_OF_STAGE = 1000;

/** Whoever has just paid sees first what he got. */
const REST_MS = 10_000;

/** Whoever can offer something. */
interface Seller {
  readonly model: CzModel;
  addTouchShop(id: TouchPackId): void;
}

/** Notices what players could need, and has it offered for a limited time where there is a store. */
export class TouchShopTrigger extends Singleton {
  /** He stands upon this file, and therefore says himself that he is there. */
  seller?: Seller;
  /** Since the shop's data came; before that nothing is counted. */
  private clothes = Number.NaN;
  private lostBattles = Number.NaN;
  private adverts = Number.NaN;
  /** What was paid for since the game started. */
  private hasFirstPack = false;
  private hasPass = false;
  private hasMonthCard = false;
  private restsUntil = 0;

  init(): void {
    this.clothes = 0;
    this.lostBattles = 0;
    this.adverts = 0;
  }

  /** The player tried an outfit on. */
  addGiftClothes(): void {
    this.clothes++;
  }

  /** The player lost a battle. */
  addCardsNum(): void {
    this.lostBattles++;
  }

  /** The player wanted to watch an advertisement. */
  addAdvJumpNum(): void {
    this.adverts++;
  }

  addMonthCardFirstPack(): void {
    this.hasFirstPack = true;
    this.rest();
  }

  addMonthCardPassPack(): void {
    this.hasPass = true;
    this.rest();
  }

  addMonthCardPack(): void {
    this.hasMonthCard = true;
    this.rest();
  }

  /** True when the first reward of a stage's chain has brought an offer. `order` is the task's place in the chain. */
  checkFirstPack(order: number): boolean {
    const isDue = order % ORDERS_OF_STAGE === configValue(147, 'data1', Number.NaN);
    const isNew = this.model?.checkFirstPackNeedShow() && !this.model.getPurchaseRecord();
    return isDue && !!isNew && this.offer(TouchPackId.Pack_First);
  }

  /** True when an offer was asked for: one at a time. */
  checkDiscount(): boolean {
    if (clock.now < this.restsUntil) return false;
    return this.checkGiftClothes() || this.checkGiftCards() || this.checkGiftAdvJump() || this.checkMonthCardCollect();
  }

  checkGiftClothes(): boolean {
    const isDue = this.clothes >= configValue(148, 'data1', Number.NaN);
    return isDue && !!this.model?.checkGiftClothesNeedShow() && this.offer(TouchPackId.Pack_Clothes_1);
  }

  checkGiftCards(): boolean {
    const isDue = this.lostBattles >= configValue(149, 'data1', Number.NaN);
    return isDue && !!this.model?.checkGiftCardsNeedShow() && this.offer(TouchPackId.Pack_Cards_1);
  }

  checkGiftAdvJump(): boolean {
    const isDue = this.adverts >= configValue(150, 'data1', Number.NaN);
    return isDue && !!this.model?.checkGiftAdvJumpNeedShow() && this.offer(TouchPackId.Pack_Adv_Jump_1);
  }

  checkMonthCardCollect(): boolean {
    if (!this.model?.checkCollectPackNeedShow() || this.model.getIsCollectMonthCard()) return false;
    if (this.hasFirstPack) return this.offer(TouchPackId.Pack_Month_Card_First);
    if (this.hasPass) return this.offer(TouchPackId.Pack_Month_Card_Pass);
    return this.hasMonthCard && this.offer(TouchPackId.Pack_Month_Card_Card);
  }

  private rest(): void {
    this.restsUntil = clock.now + REST_MS;
  }

  private get model() {
    return this.seller?.model;
  }

  private offer(id: TouchPackId): boolean {
    const { haveCz } = PlatformManager.getInstance().getSdk();
    if (haveCz) this.seller?.addTouchShop(id);
    return haveCz;
  }
}
