/*
 * Follows one outing from the choice of its length to the reward. In between the server is stopped
 * and started, its clock is moved on and the page is reloaded, so the outing has to survive in
 * stored data.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome, screensOverHome } from '../support/home';
import { waitForToast } from '../support/toasts';

const MINUTE = 60_000;
const SAD = 10;

let game: Game;

test('a sad child goes out, comes home happier and brings what he has found', async () => {
  game = await startGame({ player: { record: { mood_user: SAD } } });
  await goHome(game);
  await game.tap('Home / BOTTOM_RIGHT > btnOut > btn');
  await game.screen('Out');
  await game.tap('Out > btnConfirm');
  await game.tap('Out > listTime > item0 > btn');
  await waitForToast(game, '宝宝出门啦！');
  // Both values are kept to be compared after the restart: the outing must go on, not begin anew.
  const { out_id, out_time } = await game.record();
  const outing = tables.out_type.get(out_id)!;
  await game.tap('Out > spRecommend > btnClose');
  await game.closed('Out');

  // It goes on without the page, and the server may be off for a while.
  await game.host.stop();
  await game.host.start();
  // The table gives minutes and the clock takes milliseconds, so 30 would become 1,800,000.
  await game.server.passTime(outing.time * MINUTE);
  await game.reload();
  expect(await game.record()).toMatchObject({ out_id, out_time });
  await game.until('the child is welcomed', async () => {
    const covering = await screensOverHome(game);
    // Other screens may cover Home and are dismissed, but OutEnd has to stay, as its button brings
    // the reward.
    for (const screen of covering) if (screen !== 'OutEnd') await game.dismiss(screen);
    await game.passTime(500);
    return covering.includes('OutEnd');
  });
  const before = await game.record();
  await game.tap('OutEnd > btnConfirm');
  await waitForToast(game, '外出结束，意外获得以下奖励：');
  const after = await game.record();
  expect(after).toMatchObject({ out_id: 0, out_time: 0 });
  expect(after.mood_user).toBeGreaterThanOrEqual(SAD + 25);
  const points = (of: typeof after) => of.wisdom + of.physical + of.taste;
  // The last part of reward2 is the number of points, 6 in 'a:b:6'. Comparing sums leaves open
  // which attribute receives them.
  expect(points(after) - points(before)).toBe(Number(outing.reward2.split(':').at(-1)));
});
