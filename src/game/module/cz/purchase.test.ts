import { beforeEach, describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { PlatformManager } from '#platform/PlatformManager';
import type { PlatformSdk } from '#platform/PlatformSdk';
import { AppHaiwaiSdk } from '#platform/shell/AppHaiwaiSdk';
import { TestSdk } from '#platform/TestSdk';
import { TestStore } from '#platform/TestStore';
import { BuyType } from '#protocol/enums/BuyType';
import { ResultCode } from '#protocol/ResultCode';
import { ownPlayer } from '#session/ownPlayer';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { MallController } from '../mall/MallController';
import { CzController } from './CzController';
import { TouchShopTrigger } from './TouchShopTrigger';

const DAY = 86_400;
let game: GameBesideServer;
let sdk: PlatformSdk;
let store: TestStore;
let openHost: () => void;
let tips: number[];

function openTestHost(): void {
  const host = new TestSdk();
  ({ store } = host);
  sdk = host;
}

/** An app whose store sells for real is asked in other words. */
function openApp(): void {
  store = new TestStore();
  const { buy, close, tellWaiting } = store;
  vi.stubGlobal('AppExt', {
    transferPay: buy.bind(store),
    consumeAsync: close.bind(store),
    shoInitSuccess: tellWaiting.bind(store),
  });
  sdk = new AppHaiwaiSdk();
}

/** The page opens, perhaps again: nothing is left but what the device keeps. */
function openPage(): void {
  vi.spyOn(CzController, 'getInstance').mockReturnValue(new CzController());
  openHost();
  PlatformManager.getInstance().setSdk(sdk);
  logIn();
}

function logIn(): void {
  game.logIn();
  CzController.getInstance().resumeOrders();
  MallController.getInstance().reqShopData();
}

beforeEach(async () => {
  const device = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => device.get(key) ?? null,
    setItem: (key: string, value: string) => device.set(key, value),
    removeItem: (key: string) => device.delete(key),
  });
  game = await startBesideServer({ flower: 0 });
  tips = [];
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation((id) => tips.push(id));
  openHost = openTestHost;
  openPage();
  return () => vi.unstubAllGlobals();
});

const buy = () => CzController.getInstance().redayBuy(BuyType.Cz, 1, 's1_goods_recharge_01');

describe.each([
  { host: 'the test host', open: openTestHost },
  { host: 'an app', open: openApp },
])('a purchase in $host', ({ open }) => {
  beforeEach(() => {
    openHost = open;
    openPage();
  });
  const addOrder = 'game.shopHandler.addOrder';
  const payOrder = 'game.shopHandler.payOrder';
  test.each<{ name: string; happens?: () => void; returns?: 'by line' | 'tomorrow' }>([
    { name: 'that goes well' },
    { name: 'that the store tells of twice', happens: () => Object.assign(store, { mishap: 'repeats' }) },
    {
      name: 'that the store tells of tomorrow',
      happens: () => Object.assign(store, { mishap: 'breaksOff' }),
      returns: 'tomorrow',
    },
    { name: 'that was never booked', happens: () => game.breakLineAt(addOrder, false), returns: 'by line' },
    { name: 'that was booked without an answer', happens: () => game.breakLineAt(addOrder, true), returns: 'by line' },
    { name: 'whose receipt never arrived', happens: () => game.breakLineAt(payOrder, false), returns: 'by line' },
    { name: 'whose receipt arrives tomorrow', happens: () => game.breakLineAt(payOrder, false), returns: 'tomorrow' },
    {
      name: 'that was delivered without an answer',
      happens: () => game.breakLineAt(payOrder, true),
      returns: 'by line',
    },
    {
      name: 'delivered on a page that was closed',
      happens: () => game.breakLineAt(payOrder, true),
      returns: 'tomorrow',
    },
  ])('$name is delivered once', async ({ happens, returns }) => {
    happens?.();
    buy();
    if (returns === 'tomorrow') {
      game.passSeconds(DAY);
      openPage();
    } else if (returns) logIn();
    logIn();
    expect(game.player.record.flower).toBe(120);
    expect(ownPlayer().getFlower()).toBe(120);
    expect(tips).toEqual([]);
    buy();
    expect(game.player.record.flower).toBe(180);
  });

  test('that the store refuses is told and costs nothing; the next one works', () => {
    store.mishap = 'refuses';
    buy();
    expect(tips).toEqual([TextId.purchaseFailed]);
    store.mishap = undefined;
    buy();
    expect(game.player.record.flower).toBe(120);
  });
});

test('a purchase that the server never heard of is booked after the next login, though the store tells of it only once', () => {
  vi.spyOn(TestStore.prototype, 'tellWaiting').mockImplementation(() => {});
  openHost = openApp;
  openPage();
  game.breakLineAt('game.shopHandler.addOrder', false);
  buy();
  logIn();
  expect(game.player.record.flower).toBe(120);
});

test('a server that can check no payment leaves the purchase to the store, which pays it back or tells of it again', () => {
  Object.assign(game.world, { isTester: () => false });
  buy();
  expect(tips).toEqual([TextId.purchaseFailed]);
  Object.assign(game.world, { isTester: () => true });
  openPage();
  expect(game.player.record.flower).toBe(120);
});

test.each(['game.shopHandler.addOrder', 'game.shopHandler.payOrder'] as const)(
  'when the server stumbles over %s, it is asked again, and nobody is told to pay twice',
  (route) => {
    const line = PacketManager.getInstance().connection!;
    const { Request } = line;
    line.Request = (asked, body) => {
      if (asked !== route) return Request.call(line, asked, body);
      line.Request = Request;
      PacketManager.getInstance().dispatchPacket(route as never, { code: ResultCode.SeverErr } as never);
    };
    buy();
    expect(game.player.record.flower).toBe(0);
    game.play(21);
    expect(ownPlayer().getFlower()).toBe(120);
    expect(tips).toEqual([]);
  },
);

test('what somebody else has bought on this phone waits for him', () => {
  const addOrder = vi.spyOn(CzController.getInstance(), 'addOrder');
  const tellAll = () => {
    for (const order of ['told before', 'new']) CzController.getInstance().buySuccess(sku, order);
  };
  const sku = 's1_goods_recharge_01';
  store.mishap = 'breaksOff';
  buy();
  CzController.getInstance().buySuccess(sku, 'told before');
  addOrder.mockClear();
  const buyer = vi.spyOn(ownPlayer(), 'getCharacterId').mockReturnValue(game.player.id + 1);
  tellAll();
  expect(addOrder).not.toHaveBeenCalled();
  buy();
  CzController.getInstance().buySuccess(sku, 'told before');
  expect(addOrder).not.toHaveBeenCalled();
  buyer.mockRestore();
  tellAll();
  expect(addOrder).toHaveBeenCalledTimes(2);
});

test('receipts are handed in one after another, also when the store repeats the first meanwhile', () => {
  const payOrder = 'game.shopHandler.payOrder';
  const handedIn: unknown[] = [];
  PacketManager.getInstance().connection!.Request = (_asked, body) => handedIn.push((body as { data: string }).data);
  for (const receipt of ['first', 'second', 'first']) CzController.getInstance().consumeSuccess(receipt, 'signed');
  expect(handedIn).toEqual(['first']);
  for (let i = 0; i < 2; i++) {
    PacketManager.getInstance().dispatchPacket(payOrder, { code: ResultCode.HAS_ORDER });
    game.play(0.1);
  }
  expect(handedIn).toEqual(['first', 'second']);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
});

test('what is offered depends on what the player did, once, and only where there is a store', () => {
  const trigger = TouchShopTrigger.getInstance();
  const asked = vi.spyOn(CzController.getInstance(), 'addTouchShop');
  for (let i = 0; i < 3; i++) trigger.addGiftClothes();
  trigger.addCardsNum();
  sdk.haveCz = false;
  expect([trigger.checkDiscount(), trigger.checkFirstPack(6)]).toEqual([false, false]);
  sdk.haveCz = true;
  expect([trigger.checkDiscount(), trigger.checkDiscount(), trigger.checkDiscount()]).toEqual([true, true, false]);
  expect([trigger.checkFirstPack(16), trigger.checkFirstPack(1006)]).toEqual([false, true]);
  CzController.getInstance().redayBuy(BuyType.PassCheck, 0, 's1_pass_check_01');
  expect(ownPlayer().getPassCheck()).toBe(1);
  expect(trigger.checkDiscount()).toBe(false); // he is still looking at what he got
  game.play(10);
  expect(trigger.checkDiscount()).toBe(true);
  expect(asked.mock.calls.flat()).toEqual([10001, 20001, 50001, 40001]);
});

test('a month card pays its first day at once', () => {
  CzController.getInstance().redayBuy(BuyType.MonthCard, 1, 's1_goods_month_card_01');
  const { monthcard, flower, adv_jump } = game.player.record;
  expect({ flower, adv_jump }).toEqual({ flower: 350, adv_jump: 5 });
  expect([ownPlayer().getMonthCard(), ownPlayer().getFlower(), ownPlayer().getAdvJump()]).toEqual([monthcard, 350, 5]);
  const model = CzController.getInstance().getModel();
  expect([model.getMonthCardRemaining(), model.getTodayCangetMonthCardReward()]).toEqual([30, false]);
});
