/*
 * Exercises the shop from the client's side: purchases with receipts, month cards, free rewards,
 * packs for flowers, special offers and the shopkeeper's loans. A purchase takes two requests,
 * first booking an order and then handing in its receipt, and `buy` does both. Goods arrive as a
 * push, as fields of the reply or in the record, so the tests look in different places. Many
 * limits hold for a day, which is why `passSeconds` jumps over midnight; the clock starts in the
 * noon hour.
 */
import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { BuyType } from '#protocol/enums/BuyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { ShopType } from '#protocol/enums/ShopType';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import { ResultCode } from '#protocol/ResultCode';
import { cardState } from '../state/cards';
import { shopState } from '../state/shop';
import { workIncome } from '../state/work';
import { receiptOf } from '../testing/receipts';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const HOUR = 3600;
const DAY = 24 * HOUR;
const MONTH = 30 * DAY;
const NOT_GRANTED = 400;

/** Books an order and hands in its receipt. */
function buy(game: TestPlayer, sku: string, orderId = `TEST.${sku}.${Math.random()}`) {
  // Type and id are left at 0, since the receipt decides what is delivered.
  game.ask('game.shopHandler.addOrder', { type: 0, id: 0, orderid: orderId });
  return game.ask('game.shopHandler.payOrder', receiptOf(game, sku, { orderId }));
}

/**
 * Whole seconds, as the ends of cards and offers are expected below.
 */
const secondsOf = ({ world }: TestPlayer) => Math.floor(world.clock.now() / 1000);

describe('a purchase', () => {
  // `data` names the purchase by its kind and its id there, and `gain` is what is pushed, keyed by
  // item id.
  test.each([
    { sku: 's1_goods_clothes_03', gain: { 10006: 60 }, data: { type: BuyType.Gift, id: 1 } },
    { sku: 's1_goods_adv_jump_card_01', gain: { 10014: 10 }, data: { type: BuyType.Gift, id: 3 } },
    { sku: 's1_goods_recharge_03', gain: { 10003: 1200 }, data: { type: BuyType.Cz, id: 5 } },
    { sku: 's1_goods_month_card_01', gain: { 10003: 300 }, data: { type: BuyType.MonthCard, id: 1 } },
    { sku: 's1_goods_month_spcard_04', gain: { 10003: 600 }, data: { type: BuyType.CollectionMonthCard, id: 2 } },
  ])('of $sku brings its goods', async ({ sku, gain, data }) => {
    const { reply, pushes } = buy(await testPlayer(), sku);
    expect(reply).toMatchObject({ code: 200, data: { ...data, num: 1 } });
    // Exactly one push; a second one would show the goods twice.
    expect(pushes).toEqual([['onUserAttr', gain]]);
  });

  test('of the first pack brings minutes of income and all attributes', async () => {
    const game = await testPlayer();
    let coins = 0;
    // `workIncome` needs a context, which only a running request has. The callback stores the
    // result outside and returns an empty answer.
    game.world.run(game.player, 'income', (context) => {
      // Measured before the purchase with the same jobs, and rounded down to whole coins.
      coins = Math.floor(300 * workIncome(context));
      return {};
    });
    // Takes the body of the first push and leaves out its route.
    const [[, gain]] = buy(game, 's1_first_recharge_01').pushes as [[string, object]];
    const each = { morality: 600, wisdom: 600, physical: 600, taste: 600, labour: 600 };
    expect(gain).toEqual({ 10001: coins, 10002: each, 10003: 80 });
  });

  test('of the pass and of cards is kept', async () => {
    const game = await testPlayer();
    expect(buy(game, 's1_pass_check_01').reply.pass_check).toBe(1);
    buy(game, 's1_goods_cards_01');
    // Only cards of type 2 are added up, so other cards can't make up the ten.
    expect(cardState.of(game.player).reduce((sum, { type, num }) => sum + (type === 2 ? num : 0), 0)).toBe(10);
  });

  test('is delivered once, however often and however late its receipt comes', async () => {
    const game = await testPlayer({ flower: 0 });
    const order = { type: BuyType.Cz, id: 1, orderid: 'TEST.1' };
    const receipt = receiptOf(game, 's1_goods_recharge_01', { orderId: 'TEST.1' });
    // The receipt is genuine, but nobody has booked its order yet. The refusal must not spoil it,
    // since it is accepted below.
    expect(game.ask('game.shopHandler.payOrder', receipt).reply).toEqual({ code: NOT_GRANTED });
    expect(game.ask('game.shopHandler.addOrder', order).reply.code).toBe(ResultCode.Success);
    game.passSeconds(DAY);
    // The order is still known a day later, though unpaid, and can't be booked twice.
    expect(game.ask('game.shopHandler.addOrder', order).reply.code).toBe(ResultCode.HAS_ORDER);
    expect(game.ask('game.shopHandler.payOrder', receipt).reply.code).toBe(ResultCode.Success);
    expect(game.ask('game.shopHandler.addOrder', order).reply.code).toBe(ResultCode.HAS_ORDER);
    // A receipt handed in again gets its own code and no push, so the client learns that it was
    // settled and nothing is delivered.
    expect(game.ask('game.shopHandler.payOrder', receipt)).toEqual({ reply: { code: 3023 }, pushes: [] });
    expect(game.player.record.flower).toBe(120);
    buy(game, 's1_goods_recharge_01');
    // The first purchase of this pack brought 120 flowers, the next under a new order only 60.
    expect(game.player.record.flower).toBe(180);
  });

  test('is remembered, however many orders nobody pays for', async () => {
    const game = await testPlayer();
    const book = (orderid: string) => game.ask('game.shopHandler.addOrder', { type: 0, id: 0, orderid }).reply.code;
    buy(game, 's1_goods_recharge_01', 'TEST.paid');
    // Two hundred unpaid orders are all accepted, so the list has to forget some of them.
    for (let i = 0; i < 200; i++) expect(book(`TEST.${i}`)).toBe(200);
    // The paid order is older than all the others and still known. If it were forgotten, it could
    // be booked and delivered again.
    expect([book('TEST.paid'), book('TEST.199')]).toEqual([ResultCode.HAS_ORDER, ResultCode.HAS_ORDER]);
    expect(shopState.of(game.player).orders.length).toBeLessThan(100);
  });

  // Refused are an empty id, one with a path in it, one of 81 characters and one that isn't a
  // string.
  test.each(['', '../TEST.1', 'T'.repeat(81), 7])('is not booked under %s', async (orderid) => {
    const { ask } = await testPlayer();
    const order = { type: BuyType.Cz, id: 1, orderid: orderid as string };
    expect(ask('game.shopHandler.addOrder', order).reply.code).toBe(NOT_GRANTED);
  });

  test('counts as what was paid for, whatever the client says it was', async () => {
    const game = await testPlayer({ flower: 0 });
    // The order speaks of pack 11 but the receipt of the first pack, and the flowers below are
    // those of the first.
    game.ask('game.shopHandler.addOrder', { type: BuyType.Cz, id: 11, orderid: 'TEST.1' });
    game.ask('game.shopHandler.payOrder', receiptOf(game, 's1_goods_recharge_01', { orderId: 'TEST.1' }));
    expect(game.player.record.flower).toBe(120);
  });

  test('with a receipt that is wrong brings nothing, and the right one still counts', async () => {
    const game = await testPlayer({ flower: 0 });
    const sku = 's1_goods_recharge_01';
    game.ask('game.shopHandler.addOrder', { type: BuyType.Cz, id: 1, orderid: 'TEST.1' });
    const right = receiptOf(game, sku, { orderId: 'TEST.1' });
    // In turn: a false signature, data changed after signing, data that parses to null, another
    // account, a purchase in another state, a name that plain objects inherit and so might be
    // found in a lookup, and data that isn't even text.
    const wrong = [
      { ...right, sign: 'test-0' },
      { ...right, data: right.data.replace('_01', '_06') },
      { ...right, data: 'null' },
      receiptOf(game, sku, { orderId: 'TEST.1', accountId: 7 }),
      receiptOf(game, sku, { orderId: 'TEST.1', purchaseState: 1 }),
      receiptOf(game, 'toString', { orderId: 'TEST.1' }),
      { data: 5 as never, sign: '' },
    ];
    for (const receipt of wrong) expect(game.ask('game.shopHandler.payOrder', receipt).reply.code).toBe(NOT_GRANTED);
    // Receipts of this kind count only for a tester, so the right one is refused as well.
    Object.assign(game.world, { isTester: () => false });
    expect(game.ask('game.shopHandler.payOrder', right).reply.code).toBe(NOT_GRANTED);
    expect(game.player.record.flower).toBe(0);
    Object.assign(game.world, { isTester: () => true });
    // After all these refusals the order is still open, and the right receipt is honoured.
    expect(game.ask('game.shopHandler.payOrder', right).reply.code).toBe(200);
  });
});

describe('a month card', () => {
  test('pays once a day while it lasts', async () => {
    const game = await testPlayer({ flower: 0 });
    const collect = () => game.ask('game.shopHandler.getMonthCard', {}).reply;
    expect(collect().code).toBe(NOT_GRANTED);
    const { monthcard, monthcard_flag } = buy(game, 's1_goods_month_card_01').reply;
    expect({ monthcard, monthcard_flag }).toEqual({ monthcard: secondsOf(game) + MONTH, monthcard_flag: 0 });
    // 300 flowers came with the card and 50 with the first day. The flag 1 marks today as
    // collected.
    expect(collect()).toEqual({ code: 200, flower: 350, adv_jump: 5, monthcard_flag: 1 });
    expect(collect().code).toBe(NOT_GRANTED);
    game.passSeconds(DAY);
    expect(collect()).toMatchObject({ flower: 400, adv_jump: 10 });
    // Together with the day before, this is one day past the end of the card.
    game.passSeconds(MONTH);
    expect(collect().code).toBe(NOT_GRANTED);
  });

  test('lasts longer when it is bought again, and gives way to a better one', async () => {
    const game = await testPlayer();
    const bought = (sku: string) => buy(game, sku).reply;
    // Taken once, because the clock stands still during this test.
    const now = secondsOf(game);
    bought('s1_goods_month_card_01');
    // Collected before the second purchase, to show that buying again doesn't open the same day a
    // second time.
    game.ask('game.shopHandler.getMonthCard', {});
    // The new month is added to the end of the old one, not counted from today.
    expect(bought('s1_goods_month_card_01')).toMatchObject({ monthcard: now + 2 * MONTH, monthcard_flag: 1 });
    // The better card leaves the end where it was but changes the type, and today's flowers can be
    // fetched again.
    const better = { monthcard: now + 2 * MONTH, monthcard_type: MonthCardType.Collection, monthcard_flag: 0 };
    expect(bought('s1_goods_month_spcard_04')).toMatchObject(better);
    const { flower } = game.player.record;
    const daily = tables.pay_monthcard.get(2)!.daily_flower_num;
    expect(game.ask('game.shopHandler.getMonthCard', {}).reply.flower).toBe(flower + daily);
    // Set back by hand after collecting, so that the expected fields can be compared once more.
    game.player.record.monthcard_flag = 0;
    // The simple card adds its month, yet the better type stays.
    expect(bought('s1_goods_month_card_01')).toMatchObject({ ...better, monthcard: now + 3 * MONTH });
  });
});

describe('free rewards', () => {
  const take = (game: TestPlayer, id: number) => game.ask('game.shopHandler.getShop', { id });

  test('flowers for a video come five times a day', async () => {
    const game = await testPlayer({ flower: 0 });
    for (let num = 1; num <= 5; num++) {
      const { reply, pushes } = take(game, 1);
      // 75 flowers each time, so the fifth video makes 375.
      expect(reply).toMatchObject({ code: 200, flower: num * 75, data: { id: ShopType.Flower, num } });
      // The flowers are told in the reply, and a push would announce them twice.
      expect(pushes).toEqual([]);
    }
    expect(take(game, 1).reply.code).toBe(NOT_GRANTED);
    // Twelve hours after noon a new day has begun, and the count starts again.
    game.passSeconds(12 * HOUR);
    expect(take(game, 1).reply.code).toBe(200);
  });

  test('inspiration comes once a minute, and only that of his age', async () => {
    const game = await testPlayer({ flower: 500 });
    const [first, older] = [2, 3];
    // The same offer twice and then the one for an older child: only the first is granted.
    const codes = () => [first, first, older].map((id) => take(game, id).reply.code);
    expect(codes()).toEqual([200, NOT_GRANTED, NOT_GRANTED]);
    game.passSeconds(60);
    expect(codes()).toEqual([200, NOT_GRANTED, NOT_GRANTED]);
    // Two were granted at 50 flowers each; the four refusals cost nothing.
    expect(game.player.record.flower).toBe(400);
  });

  test('the surprise is one of three things', async () => {
    const game = await testPlayer({ flower: 0 });
    // Collects the item ids that were pushed. Flowers come without a push, so such a surprise
    // leaves no id here.
    const gains = Array.from({ length: 5 }, () => take(game, 10).pushes.flatMap(([, gain]) => Object.keys(gain)));
    expect(gains.flat().every((kind) => ['10001', '10006'].includes(kind))).toBe(true);
    // Five surprises in all: one id for each pushed thing, and 20 flowers for each of the others.
    expect(gains.flat().length + game.player.record.flower / 20).toBe(5);
  });

  test('parcels are there for an hour at noon and in the evening, also on the next day', async () => {
    const game = await testPlayer({ flower: 0 });
    const codes = () => [take(game, 11).reply.code, take(game, 12).reply.code];
    expect(codes()).toEqual([200, NOT_GRANTED]);
    expect(take(game, 11).reply.code).toBe(NOT_GRANTED);
    expect(game.player.record.flower).toBe(50);
    // The noon hour is over now, and the evening one has not begun.
    game.passSeconds(HOUR);
    expect(codes()).toEqual([NOT_GRANTED, NOT_GRANTED]);
    game.passSeconds(5 * HOUR);
    expect(codes()).toEqual([NOT_GRANTED, 200]);
    // 1 + 5 + 18 hours make a full day, so it is noon again and the first parcel is back.
    game.passSeconds(18 * HOUR);
    expect(codes()).toEqual([200, NOT_GRANTED]);
  });

  test('minutes played today are paid in their order, those of yesterday are not', async () => {
    // Five hours played, but before the day changes; they must count for nothing afterwards.
    const game = await testPlayer({ flower: 0, onLineTime: 5 * HOUR });
    game.passSeconds(DAY);
    const codes = () => [13, 14, 15].map((id) => take(game, id).reply.code);
    expect(codes()).toEqual([NOT_GRANTED, NOT_GRANTED, NOT_GRANTED]);
    game.player.record.onLineTime += 15 * 60;
    // The minutes would be enough for reward 14, but 13 has to be taken first.
    expect(take(game, 14).reply.code).toBe(NOT_GRANTED);
    // Asked in their order, 13 and 14 are granted within the fifteen minutes, while 15 needs more.
    expect(codes()).toEqual([200, 200, NOT_GRANTED]);
    expect(game.player.record.flower).toBe(15);
  });
});

// The card for collectors lowers the price from 15 to 11. With 14 flowers he is one short, and
// nothing may be pushed.
test.each([
  { name: 'with 120 flowers', record: { flower: 120 }, price: 15 },
  { name: 'with a card for collectors', record: { flower: 120, monthcard: 2e9, monthcard_type: 1 }, price: 11 },
  { name: 'with too few', record: { flower: 14 }, price: undefined },
])('a pack of coins $name costs $price', async ({ record, price }) => {
  const game = await testPlayer(record);
  const { reply, pushes } = game.ask('game.shopHandler.buyUseFlower', { id: 1 });
  if (price === undefined) expect({ reply, pushes }).toEqual({ reply: { code: NOT_GRANTED }, pushes: [] });
  else expect(reply).toEqual({ code: 200, flower: 120 - price, data: { type: BuyType.GasBag, id: 1, num: 1 } });
});

test('an offer is made once for a reason, and gift packs again on another day', async () => {
  const game = await testPlayer();
  const offer = (id: number) => game.ask('game.shopHandler.addTouchShop', { id }).reply;
  // An offer stands for two hours from the moment it is first made.
  const time = secondsOf(game) + 7200;
  expect(offer(TouchPackId.Pack_Clothes_1).data).toEqual({ id: 10001, time });
  game.passSeconds(60);
  // Asked again a minute later, it keeps its first end and isn't prolonged.
  expect(offer(TouchPackId.Pack_Clothes_1).data).toEqual({ id: 10001, time });
  expect(offer(TouchPackId.Pack_First).code).toBe(200);
  // The month card offer has to wait for a month card, which is bought next.
  expect([offer(TouchPackId.Pack_Month_Card_Card).code, offer(10002).code]).toEqual([NOT_GRANTED, NOT_GRANTED]);
  buy(game, 's1_goods_month_card_01');
  expect(offer(TouchPackId.Pack_Month_Card_Card).code).toBe(200);
  game.passSeconds(DAY);
  const { data4 } = game.ask('game.shopHandler.reqShopData', {}).reply;
  // The gift pack 10001 is gone by the next day, while the two others are still listed.
  // Number-like keys come in ascending order, whatever the order of the offers.
  expect(Object.keys(data4!)).toEqual(['40003', '50001']);
});

test('the shopkeeper lends ten times a day', async () => {
  const game = await testPlayer({ money: 0 });
  const borrow = () => game.ask('game.userHandler.borrowMoney', {}).reply;
  const first = borrow();
  expect(first).toMatchObject({ code: 200, borrow_num: 1, borrow_first: 1 });
  expect(first.money).toBeGreaterThanOrEqual(300);
  // Loans two to ten; the eleventh is refused below.
  for (let times = 2; times <= 10; times++) expect(borrow().code).toBe(200);
  expect(borrow()).toEqual({ code: NOT_GRANTED });
  game.passSeconds(12 * HOUR);
  // Past midnight the count begins again at one.
  expect(borrow().borrow_num).toBe(1);
});
