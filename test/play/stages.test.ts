import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { stayAtHome } from '../support/days';
import { gateOf, growUp, listen, walkTo } from '../support/growUp';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';

let game: Game;

/** The last day of a stage, up to where the builders are at work. */
async function watchBuilding(): Promise<void> {
  await goHome(game);
  await growUp(game);
  await game.passTime(10_000, 50);
  await game.waitFor('Upgrade > imgContinue');
  expect((await game.record()).stage).toBe(2);
  expect(await game.text('Upgrade > labStage')).toBe('幼儿园');
  expect(await game.text('Upgrade > photo')).toBe('幼儿');
  await game.tapAt({ x: 180, y: 250 });
  await listen(game, 2);
  await game.waitFor('Upgrade > labReBuild');
}

async function expectNewRoom(): Promise<void> {
  await listen(game, 2);
  await game.closed('Upgrade');
  const free = tables.decorate_type.find((row) => row.stage_id === 3 && row.purchase_type === PurchaseType.ByDefault)!;
  await game.waitFor(`Home / TOP_LEFT > items > name_${free.build_id}`);
}

test('a toddler becomes a kindergarten child, and his new room stands', async () => {
  const { exp } = lastDayOf(2).record!;
  const today = { exp: exp! - 1, if_change: GrowthChange.None, money: 5000, garbage_num: 3 };
  game = await startGame({ player: lastDayOf(2, today), isTimeStopped: true });
  const { flower } = await game.record();
  await walkTo(game, gateOf(2));
  await game.waitForText('Life > listLife', /距离成长到.*幼儿园.*还有.*1.*天/s);
  await game.tap('Life > btnTranscript');
  await game.waitForText('Transcript > htmlText', '距离成长到幼儿园阶段还有1天。');
  await game.tap('Transcript > btnClose');
  await game.tap('Life > btnClose');
  await game.closed('Life');
  // The last day comes, and the year is looked back on.
  while (!(await game.record()).if_change) await stayAtHome(game, 5000);
  await watchBuilding();
  await game.passTime(10_000, 100);
  await expectNewRoom();
  const record = await game.record();
  expect(record).toMatchObject({ stage: 3, if_change: 0, garbage_num: 0, flower });
  expect(record.exp).toBeGreaterThanOrEqual(exp!);
  expect(record.money).toBeGreaterThanOrEqual(5000);
});

test('the connection breaks before the room is built and while it is: nothing is lost', async () => {
  game = await startGame({ player: lastDayOf(2) });
  await watchBuilding();
  await game.server.dropConnections();
  await game.server.spoilNext('game.roomHandler.reqStageUp', { isLost: true });
  await game.until('the server has taken the step', async () => {
    await game.passTime(500, 100);
    return (await game.record()).stage === 3;
  });
  await game.server.dropConnections();
  await game.until('the new room comes to light', async () => {
    await game.passTime(500, 100);
    return game.isVisible('Upgrade > spContent');
  });
  await expectNewRoom();
});
