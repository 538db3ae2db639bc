import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import { soloPlayer } from '#server/testing/soloPlayer';
import { type Habits, habits, type Player } from './habits';
import { SimulatedPlayer } from './SimulatedPlayer';

const LASTING_CARD = { monthcard: Number.MAX_SAFE_INTEGER, monthcard_type: MonthCardType.Collection };

/** Plays from the first minute to the end of the childhood, or for some real days. */
export async function playChildhood(kind: Player, days = 400): Promise<SimulatedPlayer> {
  const folder = mkdtempSync(join(tmpdir(), 'childhood-'));
  const midnight = (day: number) => new Date(2026, 5, 1 + day).getTime();
  const habitsOfHis: Habits = habits[kind];
  const record = habitsOfHis.hasMonthCard ? LASTING_CARD : {};
  const seat = await soloPlayer({ folder, now: midnight(0), record });
  // Nobody comes back to this child, and writing him down after every request takes as long as all else together.
  seat.world.players.save = () => Promise.resolve();
  const player = new SimulatedPlayer(seat, habitsOfHis);
  for (let day = 0; day < days && !player.isDone; day++) {
    player.playDay(day, midnight(day));
    // Whoever else runs in this process gets a turn.
    await setImmediate();
  }
  await seat.world.players.allSaved();
  rmSync(folder, { recursive: true });
  return player;
}
