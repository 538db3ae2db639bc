/*
 * Tries out the room itself: scrolling, sleeping and waking, sweeping garbage and taking things
 * from the trash can. Taps and drags go through the driver, but the scroll position and the pieces
 * on the floor are read by functions evaluated inside the page. Results are checked against the
 * record, and for garbage against the floor as well, since the two need not change at the same
 * moment.
 */
import { expect, test } from 'vitest';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { household } from '../support/rooms';

const ROOM = 'Home / TOP_LEFT > Room';
const GARBAGE = `${ROOM} > garbages > garbage`;

/**
 * The function runs in the page and cannot see constants of the test, so the path is handed over
 * as an argument.
 */
const scrollOf = (game: Game) =>
  game.page.evaluate((path) => (window.game.findNode(path) as unknown as { scrollX: number }).scrollX, `${ROOM} > pnl`);

test('the room opens at the child, can be looked around in, and ends softly at its edges', async () => {
  const game = await startGame({ player: household(1, { level: 3 }) });
  await game.settle();
  const first = await scrollOf(game);
  // 171, which is away from the left edge, so the room can be dragged both ways from here.
  expect(first).toBe(546 - 375);
  await game.drag(`${ROOM} > pnl`, -60, 0);
  // Dragging to the left raises scrollX; from 171 it has to get beyond 251.
  await game.until('the room follows the finger', async () => (await scrollOf(game)) > first + 80);
  // Together the three drags pull farther than the room reaches. It must come to rest at exactly
  // 0, so the test waits for that instead of reading once.
  for (let i = 0; i < 3; i++) await game.drag(`${ROOM} > pnl`, 180, 0);
  await game.until('the room rests at its edge', async () => (await scrollOf(game)) === 0);
});

test('who has slept enough gets up by himself', async () => {
  // At 99 a single point is missing, which the ten seconds below are enough to bring.
  const game = await startGame({
    player: household(2, { record: { energy_state: EnergyState.NormalRecover, energy_num: 99 } }),
  });
  await game.passTime(10_000);
  await game.until('he is up', async () => (await game.record()).energy_state === EnergyState.No);
  expect(await game.text('Home > viewEnergy')).toContain('100/100');
});

test('a sleeping child is woken at its bed', async () => {
  // With 20 he is far from rested, so it is the tap that ends his sleep and not a full 100 as in
  // the test before.
  const rest = { energy_state: EnergyState.NormalRecover, energy_num: 20 };
  const game = await startGame({ player: household(1, { level: 1, record: rest }) });
  await game.settle();
  await game.tap(`${ROOM} > btnBed`);
  await game.tap('ComTips > btnConfirm');
  await game.until('he is awake', async () => (await game.record()).energy_state === EnergyState.No);
});

test('garbage is swept piece by piece, and what it brings is what the server says', async () => {
  const game = await startGame({ player: household(1, { record: { garbage_num: 4 } }) });
  await game.settle(); // the view has gone to the child
  // `left` is what should remain after the sweep: 3, 2, 1 and 0 for four pieces.
  for (let left = 3; left >= 0; left--) {
    await bringIntoView(game);
    await game.tap(GARBAGE);
    await game.until(`${left} pieces are left`, async () => (await game.record()).garbage_num === left);
    await game.until('the floor shows them', async () => (await countGarbage(game)) === left);
  }
  const { wisdom, physical, taste, garbage_zhi, garbage_ti, garbage_mei } = await game.record();
  // Each attribute equals its share from garbage, so sweeping is the only source of these points.
  expect([wisdom, physical, taste]).toEqual([garbage_zhi, garbage_ti, garbage_mei]);
  await game.waitForText('Home > viewAttr', new RegExp(`${wisdom}/`));
});

test('lost things are taken out of the trash can for flowers, once', async () => {
  const player = household(4, { level: 1 });
  // The ids count from 1: 409 gets 1 and 410 gets 2.
  player.sections!.trashFinds = [409, 410].map((c_id, i) => ({ id: i + 1, c_type: ItemType.OUT_ITEM, c_id }));
  const game = await startGame({ player });
  const { flower } = await game.record();
  await game.settle();
  await game.drag(`${ROOM} > pnl`, 90, 0); // out from behind the buttons
  await game.tap(`${ROOM} > name_50001`);
  await game.tap('TrashCollect > btnTake');
  await game.tap('FlowerCost > btnConfirm');
  await game.waitFor('TrashCollect > txtEmpty');
  // 24 flowers pay for both things together.
  expect((await game.record()).flower).toBe(flower - 24);
  expect(await game.section('outItems')).toEqual([409, 410].map((item_type) => ({ item_type, item_num: 1 })));
});

/** Scrolls the next piece to a place without any control over it. */
const bringIntoView = (game: Game) =>
  game.page.evaluate(
    ([room, garbage]) => {
      // Subtracting 560 sets the piece that far from the left edge of the view: one at x 900
      // scrolls the room to 340.
      const pnl = window.game.findNode(`${room} > pnl`) as unknown as { scrollTo(x: number, y: number): void };
      pnl.scrollTo(window.game.findNode(garbage)!.x - 560, 9999);
    },
    [ROOM, GARBAGE] as const,
  );

/**
 * Counts inside the page. The group has to stay when its last piece is gone, because the final
 * round expects 0 from it.
 */
const countGarbage = (game: Game) =>
  game.page.evaluate((path) => window.game.findNode(path)!.children.length, `${ROOM} > garbages`);
