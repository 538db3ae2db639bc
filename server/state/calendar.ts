import { isCount } from '../handler';
import type { Player } from '../player/Player';
import { dayOf } from '../world/ServerClock';
import { playerState } from './playerState';

/*
 * Each player lives by his own clock, wherever the server stands. A phone can be told that it is anywhere, but no day
 * comes twice by that.
 */

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
/** Minutes by which clocks are ahead of Greenwich's where a day begins last, and where it begins first. */
const WESTMOST = -12 * 60;
const EASTMOST = 14 * 60;

/** The latest day that has begun for the player. */
export const lastDay = playerState('day', () => '', { kept: true });

/** By how many minutes his clock is ahead of Greenwich's. */
const zoneState = playerState('zone', () => ({ ahead: undefined as number | undefined }), { kept: true });

/** Takes what the phone says at the login. Who has never said it lives where the server stands. */
export function setZone(player: Player, ahead: unknown): void {
  if (isCount(ahead, WESTMOST, EASTMOST)) zoneState.of(player).ahead = ahead;
}

/** What calendar and clock show there, as a date of this machine: its `getHours` gives the hour of that place. */
const dateAhead = (now: number, minutes: number): Date =>
  new Date(new Date(now + minutes * MINUTE_MS).toISOString().slice(0, -1));

const midnightOf = (day: string): Date => new Date(`${day.slice(0, 4)}-${day.slice(4, 6)}-${day.slice(6)}T00:00`);

/** What they show the player. As long as his phone is back in the day before the one that has begun, it is midnight. */
export function dateOf(player: Player, now: number): Date {
  const { ahead } = zoneState.of(player);
  const date = ahead === undefined ? new Date(now) : dateAhead(now, ahead);
  const last = lastDay.of(player);
  // A clock that is put back brings no day twice, either. One that was days ahead must not hold up all until then.
  const isBack = dayOf(date) < last && last <= dayOf(dateAhead(now + DAY_MS, EASTMOST));
  return isBack ? midnightOf(last) : date;
}
