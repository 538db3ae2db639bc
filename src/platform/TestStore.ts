import { StorageKey } from '#app/storage/StorageKey';
import { chance, clock } from '#engine';
import { type Receipt, testSignature } from '#protocol/testReceipt';
import { OwnList } from '#session/OwnList';
import { ownPlayer } from '#session/ownPlayer';
import { NativeBridge } from './NativeBridge';
import { NativeEventId } from './NativeEventId';
import type { StoreProduct } from './PlatformSdk';

const prices = {
  s1_goods_month_card_01: '$9.9',
  s1_goods_month_spcard_01: '$15',
  s1_goods_month_spcard_02: '$13',
  s1_goods_month_spcard_03: '$11',
  s1_goods_month_spcard_04: '$5',
  s1_pass_check_01: '$4.00',
  s1_first_recharge_01: '$1.00',
  s1_goods_clothes_01: '$2.22',
  s1_goods_clothes_02: '$1.11',
  s1_goods_clothes_03: '$0.55',
  s1_goods_cards_01: '$2.46',
  s1_goods_cards_02: '$1.46',
  s1_goods_cards_03: '$0.46',
  s1_goods_adv_jump_card_01: '$2.38',
  s1_goods_adv_jump_card_02: '$1.38',
  s1_goods_adv_jump_card_03: '$0.38',
  s1_goods_recharge_01: '$0.92',
  s1_goods_recharge_02: '$2.77',
  s1_goods_recharge_03: '$4.6',
  s1_goods_recharge_04: '$10.46',
  s1_goods_recharge_05: '$15.08',
  s1_goods_recharge_06: '$30.47',
  s1_goods_recharge_07: '$50.48',
  s1_goods_recharge_08: '$99.72',
};

export const testProducts: readonly StoreProduct[] = Object.entries(prices).map(([skuId, price]) => ({
  skuId,
  price,
  price_currency_code: 'GBP',
}));

/** What can go wrong in a store. */
type Mishap =
  /** It doesn't sell. */
  | 'refuses'
  /** It sells and doesn't get round to saying so. */
  | 'breaksOff'
  /** It says everything twice. */
  | 'repeats';

/**
 * A store that sells at once and takes no money. As in a real one, what was bought waits there until the game has closed
 * the purchase, and is told again whenever the game starts.
 */
export class TestStore {
  /** Lets tests see what becomes of a purchase then. */
  mishap?: Mishap;
  private readonly waiting = new OwnList<Receipt>(StorageKey.TEST_PURCHASES);
  /** The order that the game heard of last. */
  private told = '';

  buy(productId: string): void {
    if (this.mishap === 'refuses') {
      this.say(NativeEventId.PURCHASE_REP, 1);
      return;
    }
    const receipt: Receipt = {
      orderId: newOrderId(),
      productId,
      accountId: ownPlayer().getCharacterId(),
      purchaseTime: Math.floor(clock.now),
      purchaseState: 0,
    };
    this.waiting.items = [...this.waiting.items, receipt];
    if (this.mishap !== 'breaksOff') this.tell(receipt);
  }

  /** Tells of a purchase that the game hasn't closed, one after another. */
  tellWaiting(): void {
    const [receipt] = this.waiting.items;
    if (receipt) this.tell(receipt);
  }

  /** Closes the purchase that was told last, and proves it. */
  close(): void {
    const receipt = this.waiting.items.find(({ orderId }) => orderId === this.told);
    if (!receipt) return;
    this.waiting.items = this.waiting.items.filter((other) => other.orderId !== receipt.orderId);
    const data = JSON.stringify(receipt);
    this.sayAll(NativeEventId.COMSUME_SUCCESS, { code: 0, data, sign: testSignature(data) });
    this.tellWaiting();
  }

  private tell({ productId, orderId }: Receipt): void {
    this.told = orderId;
    this.sayAll(NativeEventId.PURCHASE_SUCCESS, { code: 0, skuId: productId, orderId });
  }

  private sayAll(event: NativeEventId, answer: object): void {
    this.say(event, answer);
    if (this.mishap === 'repeats') this.say(event, answer);
  }

  /** As an app's store does. */
  private say(eventId: NativeEventId, ext: unknown): void {
    NativeBridge.runCallback(JSON.stringify({ eventId, ext }));
  }
}

const digits = (count: number) => Array.from({ length: count }, () => Math.floor(chance() * 10)).join('');
const newOrderId = () => `TEST.${digits(4)}-${digits(4)}-${digits(4)}-${digits(5)}`;
