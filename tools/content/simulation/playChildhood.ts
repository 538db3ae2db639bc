import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { buildOf } from '#server/state/room';
import { soloPlayer } from '#server/testing/soloPlayer';
import { habits, type Player } from './habits';
import { SimulatedPlayer } from './SimulatedPlayer';

const COT = 10001;

/** Plays from the first minute to the end of a stage, or for some real days. */
export async function playChildhood(kind: Player, { toStage = 8, days = 400 } = {}): Promise<SimulatedPlayer> {
  const folder = mkdtempSync(join(tmpdir(), 'childhood-'));
  const midnight = (day: number) => new Date(2026, 5, 1 + day).getTime();
  // The guide is still to come.
  const seat = await soloPlayer({ folder, now: midnight(0), record: { guide: 0, guide_func: 0 } });
  buildOf(seat.player, COT)!.lv = 0;
  const player = new SimulatedPlayer(seat, habits[kind]);
  for (let day = 0; day < days && player.reports.length < toStage && !player.isDone; day++) {
    player.playDay(day, midnight(day));
    // Whoever else runs in this process gets a turn.
    await setImmediate();
  }
  await seat.world.players.allSaved();
  rmSync(folder, { recursive: true });
  return player;
}
