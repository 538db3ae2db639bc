import { beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Label, type List, nodeAt, stage } from '#engine';
import { tap } from '#engine/testing';
import { MallController } from '#game/module/mall/MallController';
import { PlatformManager } from '#platform/PlatformManager';
import { TestSdk } from '#platform/TestSdk';
import { BuyType } from '#protocol/enums/BuyType';
import { CzTab } from '#protocol/enums/CzTab';
import { TouchPackId } from '#protocol/enums/TouchPackId';
import { receiptOf } from '#server/testing/receipts';
import { ownPlayer } from '#session/ownPlayer';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { CzController } from './CzController';
import { CollectPackBtn, FirstPackBtn } from './runtime/offerButtons';
import type { ShopItem } from './runtime/ShopItem';
import { TouchShopTrigger } from './TouchShopTrigger';

let game: GameBesideServer;
let tips: number[];

beforeEach(async () => {
  // The store forgets with the page.
  vi.stubGlobal('localStorage', undefined);
  game = await startBesideServer({ flower: 120, borrow_first: 0 });
  PlatformManager.getInstance().setSdk(new TestSdk());
  MallController.getInstance().reqShopData();
  tips = [];
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation((id) => tips.push(id));
  return () => vi.unstubAllGlobals();
});

const textOf = (path: string) => (nodeAt(path) as Label).text;
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);

test('a parcel is sold once a day', () => {
  game.open(ScreenId.Cz, CzTab.Type0);
  const parcel = 'CzView > vsMain / item0 / list / item0';
  expect(textOf(`${parcel} > localPrice`)).toBe('$1.11');
  game.press(`${parcel} > btn`);
  expect(game.player.record.chip).toBe(60);
  expect(textOf(`${parcel} > labLimit`)).toBe('每日购买上限：1/1');
  game.press(`${parcel} > btn`);
  expect(tips).toEqual([TextId.purchaseSucceeded, TextId.noPurchasesLeftToday]);
  expect(game.player.record.chip).toBe(60);
});

test('the last parcel can be reached, also after a phone was unfolded in the shop', () => {
  stage.resize(750, 1900);
  game.open(ScreenId.Cz, CzTab.Type0);
  const list = nodeAt('CzView > vsMain / item0 / list');
  for (const height of [1900, 1334]) {
    stage.resize(750, height);
    expect(list.localToStage(0, list.height).y).toBeCloseTo(height - 48, -1);
  }
});

test('flowers cost what the button says, and the first time come twice', () => {
  game.open(ScreenId.Cz, CzTab.Type1);
  const pay = vi.spyOn(PlatformManager.getInstance().getSdk(), 'transferPay');
  const bunch = (nodeAt('CzView > vsMain / item1 / list') as List<unknown, ShopItem>).cellAt(1)!;
  expect([bunch.btn.text, bunch.double.visible]).toEqual(['$2.77', true]);
  tap(bunch.btn);
  expect(pay).toHaveBeenCalledExactlyOnceWith('s1_goods_recharge_02');
  expect(bunch.double.visible).toBe(false);
});

test('coins cost what the button says; without flowers the way leads to the page that sells them', () => {
  game.open(ScreenId.Cz, CzTab.Type2);
  const ask = vi.spyOn(GameUtil, 'showFlowerAlertByKey').mockImplementation((_cost, _text, confirm) => confirm?.());
  game.press('CzView > vsMain / item2 / list / item1 > btn');
  expect(ask.mock.calls[0]!.slice(0, 2)).toEqual([73, 356]);
  expect([game.player.record.flower, ownPlayer().getFlower()]).toEqual([47, 47]);
  expect(textOf('CzView > vsMain / item2 / list / item1 > fontCostNum')).toBe('76');
  game.open(ScreenId.Cz, CzTab.Type1);
  expect([nodeAt('CzView > vsMain / item1').visible, nodeAt('CzView > vsMain / item2').visible]).toEqual([true, false]);
});

test('whoever has a month card is offered the better one for the difference, and then none', () => {
  game.open(ScreenId.Cz, CzTab.Type3);
  const page = 'CzView > vsMain / item3';
  game.press(`${page} / monthCard / s0 / btn`);
  expect(textOf(`${page} / monthCard / s1 / labDay`)).toBe('30');
  UIManager.getInstance().close(ScreenId.CommonReward);
  game.play(1);
  expect(textOf(`${page} / collectCard / s0 / btn / labNow`)).toBe('$5');
  game.press(`${page} / collectCard / s0 / btn`);
  expect(nodeAt(`${page} / collectCard / s1`).visible).toBe(true);
  expect(CzController.getInstance().model.getIsCollectMonthCard()).toBe(true);
  UIManager.getInstance().close(ScreenId.CommonReward);
  game.play(1);
  game.press(`${page} / monthCard / s0 / btn`);
  expect(tips.at(-1)).toBe(TextId.monthCardAlreadyOwned);
});

test('an offer closes when its time is over', () => {
  CzController.getInstance().addTouchShop(TouchPackId.Pack_Cards_1);
  game.play(1);
  expect(textOf('GiftPack > lbTime')).toBe('倒计时:  119:59');
  expect(textOf('GiftPack > price')).toBe('$0.46');
  const offer = CzController.getInstance().model.getGiftDiscountRecordById(2)!;
  offer.time = ownPlayer().getServerTime() + 2;
  game.open(ScreenId.GiftPack, TouchPackId.Pack_Cards_1);
  expect(isOpen(ScreenId.GiftPack)).toBe(true);
  game.play(4);
  expect(isOpen(ScreenId.GiftPack)).toBe(false);
});

/** Pays what the button says, and hears how often the store was asked. */
function buy(button: string, price: string): void {
  const pay = vi.spyOn(PlatformManager.getInstance().getSdk(), 'transferPay');
  expect(textOf(`${button} > price`)).toBe(price);
  game.press(button);
  expect(pay.mock.calls.map(([sku]) => CzController.getInstance().model.getPriceBySkuid(sku))).toEqual([price]);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
  pay.mockRestore();
}

test('a pack on offer is sold for less, once', () => {
  CzController.getInstance().addTouchShop(TouchPackId.Pack_Cards_1);
  game.play(1);
  buy('GiftPack > btnBuy', '$0.46');
  expect(isOpen(ScreenId.GiftPack)).toBe(false);
  game.open(ScreenId.GiftPack, TouchPackId.Pack_Cards_1);
  game.press('GiftPack > btnBuy');
  expect(tips.at(-1)).toBe(TextId.noPurchasesLeftToday);
});

test('the home leads to the first pack until it is bought, and then to the card that costs less with it', () => {
  const first = new FirstPackBtn();
  const card = new CollectPackBtn();
  stage.root.addChild(first, card);
  const shown = () => [first.visible, card.visible];
  CzController.getInstance().addTouchShop(TouchPackId.Pack_First);
  UIManager.getInstance().close(ScreenId.FirstPack);
  game.play(2);
  expect([...shown(), first.lbTime.value]).toEqual([true, false, '119:58']);
  tap(first.btnCard);
  game.play(1);
  buy('FirstPack > btnBuy', '$1.00');
  expect(isOpen(ScreenId.FirstPack)).toBe(false);
  game.play(10);
  expect(TouchShopTrigger.getInstance().checkDiscount()).toBe(true);
  game.play(2);
  expect(shown()).toEqual([false, true]);
  buy('CollectView > btnBuy', '$13');
  expect(isOpen(ScreenId.CollectPack)).toBe(false);
  game.play(1);
  expect(shown()).toEqual([false, false]);
});

test('what came while the line was broken is not sold again by the offer that still stands open', () => {
  CzController.getInstance().addTouchShop(TouchPackId.Pack_First);
  game.play(1);
  const sku = 's1_first_recharge_01';
  const receipt = receiptOf(game, sku);
  game.ask('game.shopHandler.addOrder', { type: BuyType.FirstPack, id: 1, orderid: `TEST.${sku}` });
  expect(game.ask('game.shopHandler.payOrder', receipt).reply.code).toBe(200);
  MallController.getInstance().reqShopData();
  const buy = vi.spyOn(CzController.getInstance(), 'redayBuy');
  game.press('FirstPack > btnBuy');
  expect(isOpen(ScreenId.FirstPack)).toBe(false);
  expect(buy).not.toHaveBeenCalled();
});

test('prices that the store tells late come to whoever is looking at the shop already', () => {
  const sdk = PlatformManager.getInstance().getSdk();
  const products = sdk.mallInfo;
  sdk.mallInfo = undefined;
  game.open(ScreenId.Cz, CzTab.Type1);
  const cheapest = () => (nodeAt('CzView > vsMain / item1 / list') as List<unknown, ShopItem>).cellAt(0)!.btn.text;
  expect(cheapest()).toBe('...');
  sdk.mallInfo = products;
  EventCenter.event(EventName.StorePrices);
  expect(cheapest()).toBe('$0.92');
});
