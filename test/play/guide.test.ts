import { afterAll, afterEach, expect, test } from 'vitest';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Game } from '../driver/Game';
import { closeBrowser, startGame } from '../driver/startGame';
import { GuideFollower } from '../support/GuideFollower';

let game: Game;
afterEach(() => game.close());
afterAll(closeBrowser);

test('a newcomer who does only what the guide asks ends up in the free game, with all that it promised', async () => {
  game = await startGame({ isNewcomer: true });
  expect(await game.record()).toMatchObject({ guide: 0, money: 100 });

  const guide = new GuideFollower(game);
  const steps = new Set<number>();
  for (let wish = await guide.next(); wish; wish = await guide.next()) {
    steps.add(Math.floor(wish.item / 10_000));
    await guide.obey(wish);
  }
  expect([...steps]).toEqual([1, 2, 3, 4, 5]);

  const room = await game.section<BuildRecord[]>('room');
  expect(room.find(({ build_id }) => build_id === 10001)).toMatchObject({ lv: 1 });
  expect(room.find(({ build_id }) => build_id === 20003)).toMatchObject({ buy: 1, used: 1 });
  const { slots } = await game.section<{ slots: WorkSlot[] }>('work');
  expect(slots[0]).toMatchObject({ work_id: 1, lv: 2 });
  expect(await game.record()).toMatchObject({ guide: 5, learn_id: 20003 });

  // Its last word leads to the first reward.
  await game.screen('MainTask');
  const { money } = await game.record();
  await game.tap('MainTask > btnGet');
  await game.waitForText('MainTask > labProcess', '2/5');
  expect((await game.record()).money).toBeGreaterThanOrEqual(money + 300);
  await game.tap('MainTask > btnClose');

  await game.tap('Home / BOTTOM_CENTER > btnDecoration');
  await game.screen('Decoration');
  expect(game.errors).toEqual([]);
});
