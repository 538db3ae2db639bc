import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { COIN_RAIN } from '#game/module/gameHall/gameHallRules';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { testPlayer } from '../../testing/testPlayer';

const { LinkLink, CoinRain, BabyRun } = MiniGameType;

test.each([
  { how: 'all within half a minute', num: 25, mul: 0, flowers: 50 },
  { how: 'less with each second', num: 45, mul: 0, flowers: 38 },
  { how: 'a part for a board that was not finished', num: 61, mul: 32 / 64, flowers: 12 },
  { how: 'as much as the last second does when the last pair goes with it', num: 61, mul: 1, flowers: 25 },
])('a link match brings $how', async ({ num, mul, flowers }) => {
  const { ask, player } = await testPlayer({ flower: 0 });
  const { reply, pushes } = ask('game.userHandler.endGame', { type: LinkLink, num, mul });
  expect(reply).toMatchObject({ code: 200, llk_num: 1, arr: [{ num: flowers }] });
  expect(pushes).toContainEqual(['onUserAttr', { 10003: flowers }]);
  expect(player.record.flower).toBe(flowers);
});

test('what a coin rain brings is paid in whole coins, three times a day', async () => {
  const { ask, player, passSeconds } = await testPlayer({ money: 0 });
  const play = () => {
    passSeconds(30);
    return ask('game.userHandler.endGame', { type: CoinRain, num: 157.5, mul: 0 }).reply;
  };
  expect(play()).toMatchObject({ code: 200, qgr_num: 1, money: 157 });
  play();
  play();
  expect(play().code).not.toBe(200);
  expect(player.record.money).toBe(3 * 157);
});

test('link matches are counted, too', async () => {
  const { ask, player, passSeconds } = await testPlayer();
  const play = () => {
    passSeconds(60);
    return ask('game.userHandler.endGame', { type: LinkLink, num: 25, mul: 0 }).reply.code;
  };
  const most = tables.config.get(45)!.data2;
  for (let times = 0; times < most; times++) expect(play()).toBe(200);
  expect([play(), player.record.llk_num]).toEqual([400, most]);
});

test('who has caught every coin of the quickest rain is believed', async () => {
  const { ask } = await testPlayer();
  const [{ data1: length }, { data1: small, data2: big }] = [tables.config.get(47)!, tables.config.get(48)!];
  const income = 5;
  let caught = 0;
  for (let coin = 1; coin * COIN_RAIN.shortestPause <= length * 1000; coin++) {
    caught += Math.floor(income * small);
    if (coin % COIN_RAIN.bigCoinInterval === 0) caught += income * big;
  }
  expect(ask('game.userHandler.endGame', { type: CoinRain, num: caught, mul: 0 }).reply.code).toBe(200);
});

test('a game that ends at once after another was never begun, and pays nothing', async () => {
  const { ask, player, passSeconds } = await testPlayer({ money: 0, flower: 0 });
  ask('game.userHandler.endGame', { type: CoinRain, num: 100, mul: 0 });
  passSeconds(2);
  expect(ask('game.userHandler.endGame', { type: LinkLink, num: 25, mul: 0 }).reply.code).not.toBe(200);
  expect(player.record).toMatchObject({ money: 100, flower: 0, llk_num: 0, qgr_num: 1 });
});

test.each([
  { what: 'more coins than can fall', type: CoinRain, num: 1e9, mul: 0 },
  { what: 'a debt', type: CoinRain, num: -1, mul: 0 },
  { what: 'a match of no time', type: LinkLink, num: 0, mul: 0 },
  { what: 'a match longer than its clock', type: LinkLink, num: 90, mul: 0 },
  { what: 'more cards than there are', type: LinkLink, num: 61, mul: 7 },
  { what: 'a game that ends otherwise', type: BabyRun, num: 3, mul: 0 },
])('$what is refused and costs no play', async ({ type, num, mul }) => {
  const { ask, player } = await testPlayer({ money: 0, flower: 0 });
  expect(ask('game.userHandler.endGame', { type, num, mul }).reply.code).not.toBe(200);
  expect(player.record).toMatchObject({ money: 0, flower: 0, llk_num: 0, qgr_num: 0 });
});
