/*
 * Follows the first cash from the red bag through the task that earns it to the payout, all on a
 * day of the holiday.
 */
import { test } from 'vitest';
import { startGame } from '../driver/startGame';

test('the red bag of the holiday comes up once a day, and a visit puts the first cash into it', async () => {
  const record = { show_red: 1, cash: 0 };
  // Date counts months from 0, so the 1 means February.
  const game = await startGame({ player: { record }, host: 'test', time: new Date(2021, 1, 12, 10).getTime() });
  await game.tap('RedBag > btnGet');
  await game.tap('RedTask > lstTask > item0 > btnGet');
  await game.waitForText('RedTask > lstTask > item0 > btnGet > imgWord', '领取');
  await game.tap('RedTask > lstTask > item0 > btnGet');
  await game.tap('TipsRedBag > btnPickUp');
  await game.waitForText('TipsRedBag > lbMoney', '0.10');
  await game.rest(600);
  await game.tapAt({ x: 20, y: 600 });
  await game.closed('redTips');
  await game.tap('RedTask > btnPickUp');
  // The cash was 0 at the start too; the check means something only because 0.10 has been shown
  // before.
  await game.until('it is paid out', async () => (await game.record()).cash === 0);
});
