import type { Adverts } from '../Adverts';
import type { HeadlessClient } from '../HeadlessClient';
import type { Habits } from '../habits';
import type { Studies } from '../Studies';

/** Something to do beside bringing up the child. */
export interface Pastime {
  /** Does it once and gives the seconds that it took; 0 when there is nothing of it to do now. */
  play(): number;
}

/** What every pastime needs to know. */
export interface Circumstances {
  client: HeadlessClient;
  adverts: Adverts;
  studies: Studies;
  habits: Habits;
  chance: () => number;
}

/** Growth day on which the games are explained. */
const GAMES_FROM = 160;

/** The fair and the picnic are there on Saturdays and Sundays. */
export function isAtTheFair({ record, now }: HeadlessClient): boolean {
  return record.exp >= GAMES_FROM && [0, 6].includes(new Date(now).getDay());
}
