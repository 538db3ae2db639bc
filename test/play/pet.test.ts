/*
 * Checks two situations of the cat: it is at home and wishes for a toy, or it has run away and is
 * called back. The `close` value of the record tells them apart, being 300 in the first test and
 * -1 in the second, and it must be positive once the cat has returned.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { PetItem } from '#protocol/routes/actHandler';
import { startGame } from '../driver/startGame';
import { household } from '../support/rooms';

const ROOM = 'Home / TOP_LEFT > Room';
const CAT = `${ROOM} > btnCat`;

test('the cat wishes for something, gets it once, however often one taps, and is happier', async () => {
  const player = household(3, { level: 1, record: { close: 300, mood: 0 } });
  const toys = tables.cat_inter.filter((play) => play.stage_id === 3);
  // Five of every toy of the stage are in store, so whatever the cat wishes for is there. All uses
  // start at 0.
  player.sections!.petItems = Object.fromEntries(
    toys.map(({ id: act_id }) => [act_id, { act_id, act_num: 5, act_use: 0 }]),
  );
  const game = await startGame({ player });
  await game.settle();
  await game.waitFor(`${ROOM} > PopIconTips`);
  await game.tap(CAT);
  await game.screen('PetSchedule');
  // The delay keeps the first request under way while the further taps arrive.
  await game.server.spoilNext('game.actHandler.reqUseAct', { delayMs: 500 });
  // The place is taken before the first tap, because the button may be gone when the others follow
  // at the same spot.
  const button = await game.placeOf('PetTool > btnUse');
  await game.tap('PetTool > btnUse');
  for (let i = 0; i < 3; i++) await game.tapAt(button);
  await game.until('it is happier', async () => (await game.record()).mood > 0);
  expect((await game.record()).close).toBeGreaterThan(300);
  await game.closed('PetSchedule');
  const { petItems } = (await game.server.readPlayer(game.account)).sections;
  // Summed over all toys, as the wish is not known beforehand: four taps may count as one use.
  expect(Object.values(petItems as Record<string, PetItem>).reduce((sum, { act_use }) => sum + act_use, 0)).toBe(1);
});

test('a cat that ran away is missed, called from the room, and comes back', async () => {
  const player = household(3, { level: 1, record: { close: -1, money: 4e8 } });
  const game = await startGame({ player });
  await game.screen('PetFind');
  await game.tap('PetFind > btnClose');
  await game.closed('PetFind');
  expect(await game.isVisible(`${ROOM} > PetCallBtnFloat`)).toBe(true);
  await game.open('PetFind');
  await game.screen('PetFind');
  await game.tap('PetFind > btnBuy');
  await game.closed('PetFind');
  await game.waitFor(CAT);
  expect(await game.isVisible(`${ROOM} > PetCallBtnFloat`)).toBe(false);
  expect((await game.record()).close).toBeGreaterThan(0);
});
