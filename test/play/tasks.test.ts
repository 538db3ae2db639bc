import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { ClothesRecord } from '#protocol/routes/clothesHandler';
import type { DailyTaskRecord } from '#protocol/routes/taskHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { goHome } from '../support/home';
import { household } from '../support/rooms';

/** The flags of all features that a guide explains. */
const ALL_EXPLAINED = 2 ** 14 - 1;
let game: Game;

test('he earns the last coins that a task of the day asks for, and is paid for it once', async () => {
  const earning = tables.daily_task_type.find((row) => row.stage_id === 1 && row.task_type === DailyTaskType.GetMoney)!;
  const almost = { type: 1, task_id: earning.id, num: Number(earning.task_condition) - 1, received: 0 };
  const player = household(1, { level: 1 });
  const smile = { work_id: 1, stage: 1, lv: 6, time: TODAY, add: 100 };
  player.sections!.work = { slots: [smile], coinsWaiting: 0, secondsWaiting: 0 };
  player.sections!.dailyTasks = [almost, { ...almost, type: 2, task_id: earning.id + 1, num: 0 }];
  game = await startGame({ player });
  await game.waitFor('Home > viewTask > dot');

  await game.tap('Home > viewTask');
  await game.screen('Achievement');
  const { money } = await game.record();
  await game.tap('Achievement > listData > item0 > btnGet');
  await game.waitFor('Achievement > listData > item1 > imgCompleted');
  expect((await game.record()).money).toBeGreaterThan(money + 150);
  const tasks = await game.section<DailyTaskRecord[]>('dailyTasks');
  expect(tasks.map(({ received }) => received).sort()).toEqual([0, 1]);
  await game.tap('Achievement > btnClose');
  await game.closed('Achievement');
});

test('the sign-in comes up by itself at first; he signs in today and tomorrow, and each day brings its present', async () => {
  const guide_func = ALL_EXPLAINED & ~GuideStep.FuncGuideSign;
  game = await startGame({ player: household(1, { level: 1, record: { flower: 5, exp: 40, guide_func } }) });
  await game.screen('Daily');
  await game.tap('Daily > btnSign');
  await game.waitForText('Daily > btnSign', '已签到');
  expect(await game.record()).toMatchObject({ sign_day: 1, flower: 55 });

  await game.server.passTime(24 * 3600_000);
  await game.reload();
  await goHome(game);
  await game.tap('Home > viewDaily');
  await game.tap('Daily > btnSign');
  await game.waitForText('Daily > btnSign', '已签到');
  expect((await game.record()).sign_day).toBe(2);
  const wardrobe = await game.section<ClothesRecord[]>('wardrobe');
  expect(wardrobe).toContainEqual(expect.objectContaining({ clothes_id: 10008, own: 1 }));
});
