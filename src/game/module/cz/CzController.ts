import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { BuyType } from '#protocol/enums/BuyType';
import { ItemType } from '#protocol/enums/ItemType';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import { ResultCode } from '#protocol/ResultCode';
import type { Body, ReplyFields } from '#protocol/routes';
import { OwnList } from '#session/OwnList';
import { ownPlayer } from '#session/ownPlayer';
import { Buyers } from './Buyers';
import { CzModel } from './CzModel';
import { TouchShopTrigger } from './TouchShopTrigger';

const PAY_AGAIN_MS = 20_000;

/**
 * Everything that costs money, and what belongs to it. A purchase goes from the host's store to the server, which books
 * the order, back to the store, which closes it, and with the store's receipt to the server again, which delivers.
 * Wherever that breaks off it goes on after the next login.
 */
export class CzController extends BaseController {
  override readonly model: CzModel = new CzModel(this);
  /** A card that is being spent: what it is for, and how many there were. */
  private jump: { onJumped: (() => void) | null; cards: number } | undefined;
  /** Receipts without an answer. The store has closed these purchases and won't tell of them again. */
  private readonly receipts = new OwnList<{ data: string; sign: string }>(StorageKey.OPEN_RECEIPTS);
  /** The one that is with the server. */
  private paying?: string;
  private readonly buyers = new Buyers();
  /** What the store has taken money for, until the server has answered. The store may tell of it only once. */
  private unbooked?: Body<'game.shopHandler.addOrder'>;

  constructor() {
    super();
    TouchShopTrigger.getInstance().seller = this;
  }

  getModel(): CzModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.userAdvJump': ({ adv_jump }) => {
      ownPlayer().setAdvJump(adv_jump);
      this.finishJump();
    },
    'game.shopHandler.addOrder': () => this.closeOrder(),
    'game.shopHandler.payOrder': (reply) => {
      this.endPayment();
      this.retPayOrder(reply);
    },
    'game.shopHandler.buyUseFlower': ({ data, flower }) => {
      this.model.updateRecord(data);
      ownPlayer().setFlower(flower);
      EventCenter.event(EventName.UPDATE_CZ_GASBAG, data.id);
    },
    'game.shopHandler.getMonthCard': (reply) => this.retGetMonthCard(reply),
    'game.shopHandler.addTouchShop': ({ data }) => {
      this.model.updateDiscountRecord(data);
      this.showOffer(data.id);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.userAdvJump': (refusal) => {
      this.jump = undefined;
      this.showErrorTips(refusal);
    },
    'game.shopHandler.addOrder': ({ code }) => {
      if (code === ResultCode.HAS_ORDER) return this.closeOrder();
      if (code === ResultCode.SeverErr) return this.tryLater();
      this.unbooked = undefined;
      GameUtil.flyTipsByKey(TextId.purchaseFailed);
    },
    'game.shopHandler.payOrder': ({ code }) => {
      if (code === ResultCode.SeverErr) return this.tryLater();
      if (code !== ResultCode.HAS_ORDER) GameUtil.flyTipsByKey(TextId.purchaseFailed);
      this.endPayment();
    },
    'game.shopHandler.buyUseFlower': () => GameUtil.flyTipsByKey(TextId.purchaseFailed),
    // Both are asked for by the game and not by the player. Today's goods were collected as the day began.
    'game.shopHandler.getMonthCard': () => ownPlayer().setMonthCardFlag(1),
    'game.shopHandler.addTouchShop': () => {},
  };

  private get sdk() {
    return PlatformManager.getInstance().getSdk();
  }

  // ---- cards in place of advertisements ----

  /** Spends a card that skips an advertisement, then gives what the advertisement was for. */
  userAdvJump(onJumped: (() => void) | null): void {
    this.jump = { onJumped, cards: ownPlayer().getAdvJump() };
    this.ask('game.userHandler.userAdvJump', {});
  }

  /** After a new login. The line may have broken before the answer: the cards that are left tell whether one was spent. */
  resumeAdvJump(): void {
    if (!this.jump) return;
    if (ownPlayer().getAdvJump() < this.jump.cards) this.finishJump();
    else this.userAdvJump(this.jump.onJumped);
  }

  private finishJump(): void {
    const { jump } = this;
    this.jump = undefined;
    jump?.onJumped?.();
  }

  // ---- purchases in the host's store ----

  /** Has the host sell something: a kind of goods, its row there, and the store's name for it. */
  redayBuy(type: BuyType, id: number, skuId: string): void {
    LoadingIndicator.getInstance().showLoading(false);
    this.model.createBuyRecord(type, id, skuId);
    this.buyers.noteWish(skuId);
    this.sdk.transferPay(skuId);
  }

  /** The host has taken the money for an order. What somebody else has bought here waits in the store for him. */
  buySuccess(skuId: string, orderId: string): void {
    if (!this.buyers.isOwn(skuId, orderId)) return;
    const good = this.model.getTypeAndIdBySkuid(skuId);
    if (good) this.addOrder(good.type, good.id, orderId);
  }

  addOrder(type: BuyType, id: number, orderid: string): void {
    this.unbooked = { type, id, orderid };
    this.ask('game.shopHandler.addOrder', this.unbooked);
  }

  private closeOrder(): void {
    this.unbooked = undefined;
    this.sdk.consumeAsync();
  }

  /** The host has closed an order; its receipt proves the payment. */
  consumeSuccess(data: string, sign: string): void {
    const { items } = this.receipts;
    if (!items.some((receipt) => receipt.data === data)) this.receipts.items = [...items, { data, sign }];
    this.payNext();
  }

  /** Orders and receipts that were under way when the line broke or the server stumbled are handed in again. */
  resumeOrders(): void {
    clock.cancel(this);
    this.paying = undefined;
    this.payNext();
    if (this.unbooked) this.ask('game.shopHandler.addOrder', this.unbooked);
  }

  /** The fault is the server's own. What was paid is still good, and nobody shall pay again. */
  private tryLater(): void {
    clock.after(PAY_AGAIN_MS, () => this.resumeOrders(), this);
  }

  private readonly payNext = (): void => {
    const [receipt] = this.receipts.items;
    if (receipt && !this.paying) this.payOrder(receipt.data, receipt.sign);
  };

  payOrder(data: string, sign: string): void {
    this.paying = data;
    this.ask('game.shopHandler.payOrder', { data, sign });
  }

  private endPayment(): void {
    this.receipts.items = this.receipts.items.filter(({ data }) => data !== this.paying);
    this.paying = undefined;
    this.payNext();
  }

  /** The goods themselves come as pushes. */
  private retPayOrder(reply: ReplyFields<'game.shopHandler.payOrder'>): void {
    const { type, id } = reply.data;
    this.model.updateRecord(reply.data);
    this.model.setPurchaseRecord();
    const screens = UIManager.getInstance();
    const trigger = TouchShopTrigger.getInstance();
    switch (type) {
      case BuyType.Gift:
        GameUtil.flyTipsByKey(TextId.purchaseSucceeded);
        screens.close(ScreenId.GiftPack);
        EventCenter.event(EventName.UPDATE_CZ_GIFT);
        break;
      case BuyType.Cz:
        ownPlayer().setFirstPay(ownPlayer().getFirstPay() | (1 << (id - 1)));
        EventCenter.event(EventName.UPDATE_CZ_CZ, id);
        break;
      case BuyType.MonthCard:
        trigger.addMonthCardPack();
        this.takeCard(reply);
        break;
      case BuyType.CollectionMonthCard:
        screens.close(ScreenId.CollectPack);
        this.takeCard(reply);
        break;
      case BuyType.PassCheck:
        ownPlayer().setPassCheck(reply.pass_check);
        trigger.addMonthCardPassPack();
        EventCenter.event(EventName.UPDATE_CZ_PASS_CHECK);
        break;
      case BuyType.FirstPack:
        trigger.addMonthCardFirstPack();
        screens.close(ScreenId.FirstPack);
        EventCenter.event(EventName.UPDATE_CZ_FIRST_PACK);
        break;
    }
  }

  private takeCard(card: ReplyFields<'game.shopHandler.payOrder'>): void {
    ownPlayer().setMonthCard(card.monthcard);
    ownPlayer().setMonthCardType(card.monthcard_type);
    ownPlayer().setMonthCardFlag(card.monthcard_flag);
    if (this.model.getTodayCangetMonthCardReward()) this.getMonthCard();
    EventCenter.event(EventName.UPDATE_CZ_MONTH_CARD);
  }

  // ---- month cards, coins for flowers, limited offers ----

  /** Collects today's goods of a month card. */
  getMonthCard(): void {
    this.ask('game.shopHandler.getMonthCard', {});
  }

  private retGetMonthCard({ flower, adv_jump, monthcard_flag }: ReplyFields<'game.shopHandler.getMonthCard'>): void {
    const user = ownPlayer();
    const flowers = flower - user.getFlower();
    const cards = adv_jump - user.getAdvJump();
    user.changeFlower(flowers);
    user.addAdvJump(cards);
    user.setMonthCardFlag(monthcard_flag);
    EventCenter.event(EventName.UpdateTurnNum);
    UIManager.getInstance().open(ScreenId.CommonReward, null, ItemType.ADV_JUMP, cards);
    EventCenter.event(EventName.UPDATE_CZ_MONTH_CARD);
    GameUtil.flyTips(StringUtil.getInstance().flowerImgHtml(flowers));
    GameUtil.flyTipsByKey(TextId.wheelLimitRaised);
    GameUtil.flyTipsByKey(TextId.offlineIncomeRaised);
  }

  /** Buys a pack of coins; the server knows its price. */
  buyUseFlower(id: number): void {
    this.ask('game.shopHandler.buyUseFlower', { id });
  }

  addTouchShop(id: TouchPackId): void {
    this.ask('game.shopHandler.addTouchShop', { id });
  }

  private showOffer(id: TouchPackId): void {
    const screens = UIManager.getInstance();
    switch (id) {
      case TouchPackId.Pack_First:
        screens.open(ScreenId.FirstPack);
        EventCenter.event(EventName.UPDATE_CZ_FIRST_PACK);
        break;
      case TouchPackId.Pack_Clothes_1:
      case TouchPackId.Pack_Cards_1:
      case TouchPackId.Pack_Adv_Jump_1:
        screens.open(ScreenId.GiftPack, null, id);
        break;
      default:
        screens.open(ScreenId.CollectPack, null, id);
        EventCenter.event(EventName.UPDATE_CZ_MONTH_CARD);
    }
  }
}
