import { afterAll, afterEach, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { Game } from '../driver/Game';
import { closeBrowser, startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';

let game: Game;

afterEach(() => game.close());
afterAll(closeBrowser);

/** The parents talk until the player has tapped so many lines away. */
async function listen(lines: number): Promise<void> {
  for (let line = 0; line < lines; line++) {
    await game.passTime(4000, 100);
    await game.waitFor('Upgrade > spContinue');
    await game.tapAt({ x: 180, y: 250 });
  }
}

test('a toddler becomes a kindergarten child, and his new room stands', async () => {
  game = await startGame({ player: lastDayOf(2, { money: 5000, garbage_num: 3 }) });
  const before = await game.record();
  await goHome(game);
  await game.tap('Home > imgUpgrade');
  await game.tap('LifeUpgrade > btnConfirm');
  await game.tap('ComTips > btnConfirm');
  await game.screen('Upgrade');
  await game.passTime(10_000, 50);
  await game.waitFor('Upgrade > imgContinue');
  expect((await game.record()).stage).toBe(2);
  await game.tapAt({ x: 180, y: 250 });
  await listen(2);
  await game.passTime(10_000, 100);
  await listen(2);
  await game.closed('Upgrade');

  const { stage, exp, if_change, garbage_num, flower, money } = await game.record();
  expect({ stage, exp, if_change, garbage_num, flower }).toEqual({
    stage: 3,
    exp: before.exp,
    if_change: 0,
    garbage_num: 0,
    flower: before.flower,
  });
  expect(money).toBeGreaterThanOrEqual(before.money);
  const free = tables.decorate_type.find((row) => row.stage_id === 3 && row.purchase_type === PurchaseType.ByDefault)!;
  await game.waitFor(`Home / TOP_LEFT > items > name_${free.build_id}`);
  expect(game.errors).toEqual([]);
});
