/*
 * Makes one move on the board for each call: with the throws that are left, then with free steps,
 * and at last an advertisement brings new ones. The refill takes a call of its own, so the move
 * follows in the next one.
 */
import { tables } from '#content/tables';
import { BabyCellType } from '#game/module/gameHall/babyRunRules';
import { type Circumstances, isAtTheFair, type Pastime } from './Pastime';

const { data2: REFILLS } = tables.config.get(54)!;
const SIDES = 6;
const SECONDS = 8;

/** The island of cushions. No button leads there, so only some players know of it. */
export class DiceBoard implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts, habits, chance } = this.world;
    const { record } = client;
    const board = tables.climb_map.filter(({ stage_id }) => stage_id === record.stage);
    if (!habits.knowsBoard || board.length === 0 || !isAtTheFair(client)) return 0;
    if (record.dfw_num > 0) {
      client.ask('game.userHandler.dfwGame', { num: record.dfw_dice });
    } else if (record.dfw_free > 0) {
      // The number of a free step is drawn from 1 to 6: a chance of 0.5 gives 1 + 3 = 4.
      client.ask('game.userHandler.dfwGameStep', { num: 1 + Math.floor(chance() * SIDES) });
    } else {
      // The limit is checked first, so no advertisement is spent on a refill that is used up.
      if (record.dfw_adv >= REFILLS || !adverts.watch()) return 0;
      client.ask('game.userHandler.dfwGameAdv', {});
      return SECONDS;
    }
    // Steps count from 1, the rows from 0. The loop ends when the requests have moved `dfw_step`
    // to a cell of another type.
    while (board[record.dfw_step - 1]!.type === BabyCellType.GoForward)
      client.ask('game.userHandler.dfwGameStep', { num: 0 });
    return SECONDS;
  }
}
