/*
 * Does one small thing for each call: it goes through the photos in their order and either fetches
 * the present of a complete one or puts a single piece into its place. Repeated calls finish a
 * photo piece by piece.
 */
import { tables } from '#content/tables';
import { isShown } from '#game/module/activity/activityRules';
import { latestHoliday } from '#game/module/activity/feastRules';
import { puzzleState } from '#server/state/puzzles';
import { dayOf } from '#server/world/ServerClock';
import type { Circumstances, Pastime } from './Pastime';

/** Of all hosts but one. */
const CHANNEL = 9;
const SECONDS = 4;

/** The photos of a holiday: pieces are put into their places, and a whole photo brings a present. */
export class HolidayPuzzle implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client } = this.world;
    const { photos, pieces } = client.stateOf(puzzleState);
    const today = Number(dayOf(client.now));
    const holiday = latestHoliday(tables.activity_time, today);
    // This holds back just the pieces: presents for complete photos are fetched after the holiday
    // too.
    const isHoliday = holiday && isShown(holiday, today);
    for (const { pid, complete, reward } of Object.values(photos)) {
      if (complete && !reward) {
        client.ask('game.activityHandler.reqReward', { pid, channel: CHANNEL });
        return SECONDS;
      }
      // A piece can be placed when he owns some of it and it isn't in the photo yet. A photo
      // without any pieces has no entry.
      const piece = Object.values(pieces[pid] ?? {}).find(({ num, compose }) => num && !compose);
      if (!piece || !isHoliday) continue;
      client.ask('game.activityHandler.reqCompose', { pid, fragment: piece.fragment });
      return SECONDS;
    }
    return 0;
  }
}
