import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { lastDayOfStage } from '#game/module/home/growthRules';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { endDay, expectAgreement, NAP_MS } from '../support/days';
import { household } from '../support/rooms';

let game: Game;

test('his first birthday: the year is looked back on, whatever happens meanwhile, and then he grows on', async () => {
  game = await startGame({ player: household(1, { level: 2, record: { exp: 364 } }) });
  await game.until('the year is over', async () => {
    await game.passTime(1000);
    return (await game.record()).exp === 365;
  });
  await game.screen('Summary');
  expect(await game.text('Summary > fontAge')).toBe('0');

  // The year waits for him: no day is counted, and after a reload it is still there.
  await game.passTime(60_000, NAP_MS);
  await game.reload();
  await game.screen('Summary');
  expect(await game.text('Summary > htmlSummary')).not.toContain('暂无数据');
  expect(await game.record()).toMatchObject({ exp: 365, if_change: 1 });

  await game.tap('Summary > btnClose');
  await game.closed('Summary');
  for (const day of [366, 367]) {
    await endDay(game);
    await expectAgreement(game);
    expect((await game.record()).exp).toBeGreaterThanOrEqual(day);
  }
  expect(await game.record()).toMatchObject({ if_change: 0 });
});

test('a year that ends behind another screen is looked back on when that is closed, also the last of a stage', async () => {
  const last = lastDayOfStage(tables.age_type, 1);
  const game = await startGame({ player: household(1, { level: 2, record: { exp: last - 1, last_stop_work: last } }) });
  await game.open('Setting');
  await game.until('the stage is over', async () => {
    await game.passTime(1000);
    return (await game.record()).exp === last;
  });
  await game.passTime(1000);
  expect((await game.state()).screens).not.toContain('Summary');
  await game.dismiss('Setting');
  await game.screen('Summary');
  await game.tap('Summary > btnClose');
  await game.closed('Summary');
});
