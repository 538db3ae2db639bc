import { expect, test } from 'vitest';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';
import { beginSession } from './moments';
import { buildOf } from './room';
import { outfitOf } from './wardrobe';

const COT = 10001;
const PHONE = 20003;

const comeBack = ({ player, world }: TestPlayer) => {
  world.run(player, 'login', (context) => {
    beginSession(context);
    return {};
  });
};

test('an outfit that a guide has promised is there after a lost connection, once', async () => {
  const player = await testPlayer({ guide_func: 0, taste: 0 });
  player.ask('game.userHandler.reqFinishGuide', { guide: 4 });
  comeBack(player);
  const bear = () => outfitOf(player.player, 10002)?.own;
  const points = player.player.record.taste;
  expect([bear(), points > 0]).toEqual([1, true]);
  comeBack(player);
  expect(player.player.record.taste).toBe(points);
  expect(player.ask('game.clothesHandler.reqGetClothes', { clothes_id: 10002 }).reply.code).not.toBe(200);
});

test('the beginners’ guide goes on after what was really done, whatever was told of it', async () => {
  const solo = await testPlayer({ guide: 0, money: 100 });
  const { ask, player } = solo;
  buildOf(player, COT)!.lv = 0;
  const steps = [
    () => ask('game.roomHandler.reqAddBuildLv', { build_id: COT, lv: 0, cost: 100, cost_type: PurchaseType.Coin }),
    () => ask('game.workHandler.reqAddWorkLv', { work_id: 1 }),
    () => ask('game.roomHandler.reqBuyLearn', { build_id: PHONE, cost: 0, cost_type: PurchaseType.Coin }),
    () => ask('game.roomHandler.reqBeginLearn', { build_id: PHONE, learn_exp: 0 }),
  ];
  const resumed = () => {
    comeBack(solo);
    return player.record.guide;
  };
  expect(resumed()).toBe(0);
  for (const [index, act] of steps.entries()) {
    // Told before it is done, and then the line breaks.
    player.record.guide = index + 1;
    expect(resumed()).toBe(index);
    expect(act().reply.code).toBe(200);
    expect(resumed()).toBe(index + 1);
  }
  ask('game.userHandler.reqGuide', { guide: 5 });
  expect(resumed()).toBe(5);
});
