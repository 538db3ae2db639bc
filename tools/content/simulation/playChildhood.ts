import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { soloPlayer } from '#server/testing/soloPlayer';
import { habits, type Player } from './habits';
import { SimulatedPlayer } from './SimulatedPlayer';

/** Plays from the first minute to the end of the childhood, or for some real days. */
export async function playChildhood(kind: Player, days = 400): Promise<SimulatedPlayer> {
  const folder = mkdtempSync(join(tmpdir(), 'childhood-'));
  const midnight = (day: number) => new Date(2026, 5, 1 + day).getTime();
  const seat = await soloPlayer({ folder, now: midnight(0) });
  // Nobody comes back to this child, and writing him down after every request takes as long as all else together.
  seat.world.players.save = () => Promise.resolve();
  const player = new SimulatedPlayer(seat, habits[kind]);
  for (let day = 0; day < days && !player.isDone; day++) {
    player.playDay(day, midnight(day));
    // Whoever else runs in this process gets a turn.
    await setImmediate();
  }
  await seat.world.players.allSaved();
  rmSync(folder, { recursive: true });
  return player;
}
