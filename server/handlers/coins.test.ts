import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { ItemType } from '#protocol/enums/ItemType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { dailyTaskState } from '../state/dailyTasks';
import { inviteState } from '../state/invites';
import { wheelState } from '../state/wheel';
import { workIncome, workState } from '../state/work';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const prize = { id: 1, type: ItemType.MONEY, item_id: 0, num: 90, chance: 1, stage_id: 1 };

test('what work has just brought can be spent at once', async () => {
  const { ask, passSeconds, player } = await testPlayer({ money: 0 });
  ask('game.workHandler.reqWorkData', {});
  workState.of(player).slots[0]!.lv = 10;
  passSeconds(100);
  const better = { build_id: 10001, lv: 1, cost: 0, cost_type: PurchaseType.Coin };
  expect(ask('game.roomHandler.reqAddBuildLv', better).reply.code).toBe(200);
});

test.each([
  { name: 'of a million seconds', stop_work: 1, double: 1e6 },
  { name: 'that isn’t due', stop_work: 0, double: 60 },
  { name: 'before its day', stop_work: 0, double: 0 },
])('a monthly bonus $name is refused', async ({ stop_work, double }) => {
  const { ask, player } = await testPlayer({ money: 0, exp: 40, last_stop_work: 30, stop_work });
  expect(ask('game.userHandler.changeStopWork', { double }).reply.code).toBe(400);
  expect(player.record).toMatchObject({ money: 0, stop_work });
});

/** Rewards keep their worth while the family earns more and more. */
test.each<{ what: string; seconds: number; earn: (game: TestPlayer) => unknown }>([
  {
    what: 'a guest who followed his link',
    seconds: 180,
    earn: ({ ask, player }) => {
      inviteState.set(player, [{ id: 9, grid_pos: 2, name: '', flag: 0, face: '' }]);
      return ask('game.inviteHandler.reqInviteReward', { grid_pos: 2 });
    },
  },
  {
    what: 'a task of the day',
    seconds: 200,
    earn: ({ ask, player }) => {
      const { id, task_condition } = tables.daily_task_type.get(1)!;
      dailyTaskState.set(player, [{ type: 1, task_id: id, num: Number(task_condition), received: 0 }]);
      return ask('game.taskHandler.reqGetDayReward', { type: 1 });
    },
  },
  {
    what: 'a task of his stage, and a film',
    seconds: 2 * 120,
    earn: ({ ask, player }) => {
      Object.assign(player.record, { wisdom: 1e5, physical: 1e5, taste: 1e5 });
      return ask('game.staskHandler.reqGetReward', { task_id: 1, double: 2 });
    },
  },
  {
    what: 'the monthly bonus',
    seconds: 60,
    earn: ({ ask, player }) => {
      player.record.stop_work = 1;
      return ask('game.userHandler.changeStopWork', { double: 60 });
    },
  },
  {
    what: 'the wheel',
    seconds: prize.num,
    earn: ({ ask, player }) => {
      Object.assign(wheelState.of(player), { prizes: [prize], pending: 1 });
      return ask('game.userHandler.endTurn', { id: 1 });
    },
  },
  {
    what: 'the dice board',
    seconds: 20_000,
    earn: ({ ask, player }) => {
      Object.assign(player.record, { dfw_num: 1, dfw_step: 1 });
      return ask('game.userHandler.dfwGame', { num: 1 });
    },
  },
  {
    what: 'an outing',
    seconds: 120,
    earn: ({ ask, player }) => {
      Object.assign(player.record, { out_id: 1, out_time: 1 });
      return ask('game.userHandler.reqOutOver', {});
    },
  },
  {
    what: 'a pack of coins for flowers',
    seconds: 60,
    earn: ({ ask }) => ask('game.shopHandler.buyUseFlower', { id: 1 }),
  },
  {
    what: 'the time away',
    seconds: 200,
    earn: ({ ask, passSeconds }) => {
      passSeconds(200);
      ask('game.workHandler.reqWorkData', {});
      return ask('game.workHandler.reqGetOutMoney', { double: 1, type: 0 });
    },
  },
  {
    what: 'a purse under the bed',
    seconds: 20,
    earn: ({ ask, player, world }) => {
      Object.assign(world.dice, { roll: () => 0 });
      player.record.garbage_num = 1;
      return ask('game.userHandler.reqCleanGarbage', { id: 104 });
    },
  },
  { what: 'a loan', seconds: 300, earn: ({ ask }) => ask('game.userHandler.borrowMoney', {}) },
])('$what brings the coins of $seconds seconds of work', async ({ seconds, earn }) => {
  const game = await testPlayer({ money: 0, flower: 500 });
  const { player, world } = game;
  const income = () => world.run(player, 'income', (context) => ({ income: workIncome(context) })).reply;
  income();
  workState.of(player).slots[0]!.lv = 10;
  expect(income()).toMatchObject({ income: 14 });
  earn(game);
  expect(player.record.money).toBe(14 * seconds);
});
