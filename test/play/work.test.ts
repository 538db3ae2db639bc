import { expect, test } from 'vitest';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';

const HOUR = 3_600_000;
let game: Game;

const slotLevels = async () => (await game.section<{ slots: WorkSlot[] }>('work')).slots.map((slot) => slot.lv);

test('the parents begin to earn, go to bed, and find the coins of the night', async () => {
  game = await startGame({ player: { record: { money: 2100 } } });
  await game.tap('Home / BOTTOM_CENTER > btnWorking');
  await game.screen('Working');

  // The first two levels are free, the next one isn't, and the second slot takes most of the money.
  for (const level of [1, 2, 3]) {
    await game.tap('Working / MIDDLE_CENTER > btnUp');
    await game.waitForText('Working > item0 > fontLv', `Lv.${level}`);
  }
  await game.tap('Working > item1 > btnUp');
  await game.waitForText('Working > item1 > fontLv', 'Lv.1');
  expect(await slotLevels()).toEqual([3, 1, 0, 0, 0, 0]);

  const { money } = await game.record();
  await game.passTime(6000);
  await game.until('the coins have come', async () => (await game.record()).money >= money + 6 * 7 + 2 * 18);
  await game.until('they are shown', async () => {
    return (await game.text('Working > txtCoin')) === String((await game.record()).money);
  });

  // A lost line costs nothing and pays nothing twice.
  await game.server.dropConnections();
  await game.passTime(6000);
  await game.until('the coins agree again', async () => {
    return (await game.text('Working > txtCoin')) === String((await game.record()).money);
  });
  await game.tap('Working > btnClose');
  await game.closed('Working');

  await game.page.goto('about:blank');
  await game.server.passTime(8 * HOUR);
  const evening = (await game.record()).money;
  await game.page.goBack();
  await game.page.waitForFunction(() => window.game);
  await game.enter();
  await game.screen('Offline');
  // Three minutes and six seconds for each level, at 13 coins a second.
  const coins = 7 * 204 + 18 * 68;
  await game.waitForText('Offline > fontMoney', String(coins));
  await game.passTime(3000);
  await game.tap('Offline > btnClose');
  await game.closed('Offline');
  await game.until('the coins are paid', async () => (await game.record()).money >= evening + coins);
  expect(await game.section('work')).toMatchObject({ coinsWaiting: 0 });
});
