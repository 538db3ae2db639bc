import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { MAX_STAGE } from '#protocol/constants';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { growUp, listen, rowOfPlace, walkTo } from '../support/growUp';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const [levels, nextLevels] = tables.grow_task.filter((row) => row.stage_id === 1);
const [forPass] = tables.grow_task.filter((row) => row.stage_id === 1 && row.way === 2);
const flowersOf = (task: typeof levels) => Number(task!.reward.split('_')[0]!.split(':')[2]);

test('a task brings its reward once, another one twice for a film, and the pass opens the rest', async () => {
  const able = { wisdom: 1e5, physical: 1e5, taste: 1e5 };
  const game = await startGame({ host: 'test', player: household(1, { record: { ...able, flower: 0 } }) });
  await goHome(game);
  const row = rowOfPlace(1, levels!.number);
  await walkTo(game, row);

  await game.tap(`Life > item${row} > boxFree`);
  await game.tap('LifeAddReward > btnGet');
  await game.closed('LifeAdd');
  expect((await game.record()).flower).toBe(flowersOf(levels));

  await game.tap(`Life > item${row} > boxFree`);
  await game.tap('LifeAddReward > btnAd');
  await game.closed('LifeAdd');
  expect((await game.record()).flower).toBe(flowersOf(levels) + 2 * flowersOf(nextLevels));

  const passRow = rowOfPlace(1, forPass!.number);
  await game.tap(`Life > item${passRow} > boxPass`);
  await waitForToast(game, '请先购买成才通行证！');
  await game.tap('Life > btnBuy');
  await game.waitForText('Life > TOP_CENTER / boxPass > labCaption', '已拥有成才通行证');
  await game.tap(`Life > item${passRow} > boxPass`);
  await game.waitForText(`Life > item${passRow} > boxPass > htmlContent`, '完成');
  const outfit = Number(forPass!.reward.split(':')[1]);
  const wardrobe = await game.section<{ clothes_id: number; own: number }[]>('wardrobe');
  expect(wardrobe).toContainEqual(expect.objectContaining({ clothes_id: outfit, own: 1 }));
});

/** The long days of a stage are over: he has learned, and his room is complete. */
async function skipToLastDay(game: Game): Promise<void> {
  const { stage } = await game.record();
  await game.server.changePlayer(game.account, lastDayOf(stage));
  await game.reload();
  await goHome(game);
}

async function growIntoNextStage(game: Game): Promise<void> {
  const { stage } = await game.record();
  await growUp(game);
  await game.passTime(10_000, 200);
  await game.waitFor('Upgrade > imgContinue');
  await game.tapAt({ x: 180, y: 250 });
  await listen(game, 2);
  await game.waitFor('Upgrade > labReBuild');
  await game.passTime(10_000, 200);
  await listen(game, 2);
  await game.closed('Upgrade');
  expect((await game.record()).stage).toBe(stage + 1);
}

test('from the cot to his first job, and back to the cot', async () => {
  const game = await startGame({ player: lastDayOf(1) });
  await goHome(game);
  for (let stage = 1; stage < MAX_STAGE; stage++) {
    await growIntoNextStage(game);
    await skipToLastDay(game);
  }
  await game.server.changePlayer(game.account, {
    sections: {
      talents: [{ sid: SpecialtyId.EnergyMax, lv: 3, exp: 0 }],
      partners: { partners: [{ npc_id: 5, num: 900, pos: 0 }], events: [], lostItems: {} },
    },
  });
  await game.reload();
  await goHome(game);

  const end = rowOfPlace(MAX_STAGE, MAX_STAGE * 8) + 2;
  await walkTo(game, end);
  await game.tap(`Life > item${end} > imgMedal`);
  await game.tap('Ending > tab1');
  await game.tap('Ending > btnNext');
  await game.screen('EndingDesc');
  await game.waitForText('EndingDesc > boxLines', '最终儿子决定要去做一个出色的');
  await game.until('all has been told', async () => {
    await game.tapAt({ x: 180, y: 250 });
    await game.passTime(1200, 200);
    return game.isVisible('EndingDesc > btnRestart');
  });

  await game.tap('EndingDesc > btnRestart');
  await game.waitForText('Restart > htmlContent', '图鉴、服装');
  await game.tap('Restart > btnConfirm');
  await game.until('he lies in his cot', async () => {
    await game.passTime(1000, 200);
    return (await game.record()).exp === 0;
  });
  await game.screen('Home');
  expect(await game.record()).toMatchObject({ stage: 1, exp: 0, if_change: GrowthChange.None, money: 100 });
});
