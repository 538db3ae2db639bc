import { beforeEach, expect, test, vi } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, type Label, nodeAt } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { TestSdk } from '#platform/TestSdk';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { ownPlayer } from '#session/ownPlayer';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { MallController } from './MallController';

const { CanReceive, CdTime, TimeOut } = ShopReceiveState;
let game: GameBesideServer;

/** Both clocks go on at once to such a time of the next day. */
function passTo(hour: number, minute: number): void {
  const ms = new Date(clock.now + 86_400_000).setHours(hour, minute, 0, 0) - clock.now;
  game.passSeconds(ms / 1000);
  clock.tick(ms);
}

beforeEach(async () => {
  game = await startBesideServer({ flower: 0 });
  passTo(11, 59);
  MallController.getInstance().reqShopData();
  UIManager.getInstance().open(ScreenId.Mall);
  game.play(2);
});

test('the parcel of noon comes up by itself, with a red dot, and is given once', () => {
  const { model } = MallController.getInstance();
  const state = () => model.getShopDataByType(ShopType.Time)!.receiveState;
  const parcel = 'Mall > list / item3';
  expect(state()).toBe(CdTime);
  expect((nodeAt(`${parcel} > labTime`) as Label).text).toMatch(/^00:00:5\d$/);
  game.play(60);
  expect(state()).toBe(CanReceive);
  expect(nodeAt(`${parcel} > redTips`).visible).toBe(true);
  game.press(`${parcel} > btn`);
  game.press(`${parcel} > btn`);
  expect([state(), ownPlayer().getFlower(), game.player.record.flower]).toEqual([TimeOut, 50, 50]);
});

test('flowers for a film are counted down and end for today', () => {
  const flowers = 'Mall > list / item1';
  for (let left = 4; left >= 0; left--) {
    game.press(`${flowers} > btn`);
    expect((nodeAt(`${flowers} > labTips`) as Label).text).toBe(`今日剩余次数：${left}`);
  }
  game.press(`${flowers} > btn`);
  expect(game.player.record.flower).toBe(375);
});

test('who plays past midnight is given flowers again', () => {
  const flowers = 'Mall > list / item1';
  game.press(`${flowers} > btn`);
  expect((nodeAt(`${flowers} > labTips`) as Label).text).toBe('今日剩余次数：4');
  passTo(0, 1);
  UserController.getInstance().beginDay();
  game.play(2);
  expect((nodeAt(`${flowers} > labTips`) as Label).text).toBe('今日剩余次数：5');
});

test('the surprise comes for a film, too', () => {
  game.press('Mall > list / item2 > btn');
  expect((nodeAt('Mall > list / item2 > labTips') as Label).text).toBe('今日剩余次数：4');
});

test.each([
  { shop: 'this shop', haveCz: false },
  { shop: 'the one with goods for money, which has none', haveCz: true },
])('flowers for a film are news that lead to $shop', ({ haveCz }) => {
  vi.spyOn(PlatformManager.getInstance(), 'getSdk').mockReturnValue(Object.assign(new TestSdk(), { haveCz }));
  const { model } = MallController.getInstance();
  model.checkRed();
  expect(model.getShopRed()).toBe(!haveCz);
});
