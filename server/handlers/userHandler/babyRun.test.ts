/*
 * Walks test players over the board and checks cells, throws, free moves and the daily limit of
 * advertisements. Throws normally come from the server, so tests that need a certain cell write
 * `dfw_dice` into the record before they move.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { testPlayer } from '../../testing/testPlayer';

test('he goes where the die sends him, is sent on, and chooses once how far', async () => {
  const { ask, player } = await testPlayer({ stage: 1, dfw_num: 1, dfw_step: 1, dfw_dice: 3, labour: 0 });
  // From the start three cells on lies one that says three more; there are points for helping.
  expect(ask('game.userHandler.dfwGame', { num: 3 }).reply).toMatchObject({ code: 200, dfw_step: 4, dfw_num: 0 });
  // A 0 asks to follow the cell he stands on: 4 + 3 = 7.
  expect(ask('game.userHandler.dfwGameStep', { num: 0 }).reply).toMatchObject({ code: 200, dfw_step: 7 });
  expect(player.record.labour).toBe(30);
  // The only throw is spent, which has a code of its own.
  expect(ask('game.userHandler.dfwGame', { num: 1 }).reply.code).toBe(5003);

  expect(ask('game.userHandler.dfwGameAdv', {}).reply).toMatchObject({ dfw_adv: 1, dfw_num: 5 });
  // The server has thrown anew after the last move, so the die is set again to reach cell 8 from
  // 7.
  player.record.dfw_dice = 1;
  expect(ask('game.userHandler.dfwGame', { num: 1 }).reply).toMatchObject({ dfw_step: 8, dfw_free: 1 });
  // Cell 8 sends nobody on, so 0 is refused there; it gives a free move instead, which takes him
  // from 8 to 14.
  expect(ask('game.userHandler.dfwGameStep', { num: 0 }).reply.code).not.toBe(200);
  expect(ask('game.userHandler.dfwGameStep', { num: 6 }).reply).toMatchObject({ dfw_step: 14, dfw_free: 0 });
  expect(ask('game.userHandler.dfwGameStep', { num: 6 }).reply.code).not.toBe(200);
});

test('advertisements bring throws so often a day', async () => {
  const { ask, player } = await testPlayer({ stage: 1 });
  const watch = () => ask('game.userHandler.dfwGameAdv', {}).reply.code;
  const most = tables.config.get(54)!.data2;
  for (let times = 0; times < most; times++) expect(watch()).toBe(200);
  // The array is filled from left to right, so the limit is read after the refused attempt and
  // shows that it was not exceeded.
  expect([watch(), player.record.dfw_adv]).toEqual([400, most]);
});

test('for the grown there is no board', async () => {
  const { ask, player } = await testPlayer({ stage: 8, dfw_num: 1 });
  expect(ask('game.userHandler.dfwGame', { num: 3 }).reply.code).toBe(400);
  expect(ask('game.userHandler.dfwGameAdv', {}).reply.code).toBe(400);
  expect(player.record).toMatchObject({ dfw_num: 1, dfw_adv: 0 });
});

test('a whole round over all kinds of cells', async () => {
  const { ask, player } = await testPlayer({ stage: 3, dfw_num: 40, dfw_step: 1 });
  // The board has 20 cells, so the twentieth step leads from cell 20 back to 1.
  for (let cell = 2; cell <= 21; cell++) {
    player.record.dfw_dice = 1;
    const { reply } = ask('game.userHandler.dfwGame', { num: 1 });
    expect(reply).toMatchObject({ code: 200, dfw_step: cell > 20 ? 1 : cell });
  }
  // Twenty of the 40 throws are left, and the round has passed one cell with a free move.
  expect(player.record).toMatchObject({ dfw_num: 20, dfw_free: 1 });
});

test('only what the server has thrown counts, and all six sides come up', async () => {
  const { ask, player } = await testPlayer({ stage: 1, dfw_num: 60 });
  const shown = new Set<number>();
  while (player.record.dfw_num > 0) {
    const { dfw_dice: thrown, dfw_num: left } = player.record;
    shown.add(thrown);
    // Picks a side other than the one thrown: 3 becomes 4, and 6 becomes 1. The refusal must not
    // cost a throw.
    expect(ask('game.userHandler.dfwGame', { num: (thrown % 6) + 1 }).reply.code).toBe(400);
    expect(player.record.dfw_num).toBe(left);
    const { reply } = ask('game.userHandler.dfwGame', { num: thrown });
    expect(reply).toMatchObject({ code: 200, dfw_dice: player.record.dfw_dice });
  }
  expect([...shown].sort()).toEqual([1, 2, 3, 4, 5, 6]);
});
