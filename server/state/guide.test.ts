import { expect, test } from 'vitest';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { testPlayer } from '../testing/testPlayer';
import { beginSession } from './moments';
import { buildOf } from './room';

const COT = 10001;
const PHONE = 20003;

test('the beginners’ guide goes on after what was really done, whatever was told of it', async () => {
  const { ask, player, world } = await testPlayer({ guide: 0, money: 100 });
  buildOf(player, COT)!.lv = 0;
  const steps = [
    () => ask('game.roomHandler.reqAddBuildLv', { build_id: COT, lv: 0, cost: 100, cost_type: PurchaseType.Coin }),
    () => ask('game.workHandler.reqAddWorkLv', { work_id: 1 }),
    () => ask('game.roomHandler.reqBuyLearn', { build_id: PHONE, cost: 0, cost_type: PurchaseType.Coin }),
    () => ask('game.roomHandler.reqBeginLearn', { build_id: PHONE, learn_exp: 0 }),
  ];
  const comeBack = () => {
    world.run(player, 'login', (context) => {
      beginSession(context);
      return {};
    });
    return player.record.guide;
  };
  expect(comeBack()).toBe(0);
  for (const [index, act] of steps.entries()) {
    // Told before it is done, and then the line breaks.
    player.record.guide = index + 1;
    expect(comeBack()).toBe(index);
    expect(act().reply.code).toBe(200);
    expect(comeBack()).toBe(index + 1);
  }
  ask('game.userHandler.reqGuide', { guide: 5 });
  expect(comeBack()).toBe(5);
});
