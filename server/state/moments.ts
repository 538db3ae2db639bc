import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Context } from '../handler';
import { dayOf } from '../world/ServerClock';
import { playerState } from './playerState';

type Work = (context: Context) => void;

const atNewDay: Work[] = [];
const atLogin: Work[] = [];
const atRequest: Work[] = [];
const atEnd: Work[] = [];

/** Names what a feature does for a player when a new day begins: before the first request of that day is answered. */
export function eachDay(work: Work): void {
  atNewDay.push(work);
}

/** Names what a feature brings up to date when a player comes back, before the record is sent. */
export function eachLogin(work: Work): void {
  atLogin.push(work);
}

/** Names what goes on by the clock and has to be up to date whenever a request of the player is answered. */
export function eachRequest(work: Work): void {
  atRequest.push(work);
}

/** Names what looks at the outcome of each request: whatever a player does may have changed what it watches. */
export function afterRequest(work: Work): void {
  atEnd.push(work);
}

/** What the record counts for one day only. */
const COUNTERS = [
  'age_buff_num',
  'age_count',
  'battle_reward',
  'borrow_num',
  'cash_sign',
  'clothes_rand_num',
  'clothes_sign',
  'daily_task',
  'dfw_adv',
  'fight_auto_num',
  'fight_num',
  'friend_coin_limit',
  'llk_num',
  'monthcard_flag',
  'out_count',
  'qgr_num',
  'share_num',
  'turn_num',
] as const satisfies (keyof PlayerRecord)[];

eachDay(({ player: { record } }) => {
  for (const counter of COUNTERS) record[counter] = 0;
});

const lastDay = playerState('day', () => '', { kept: true });

/** Before anything is done for a player. */
export function beginRequest(context: Context): void {
  for (const work of atRequest) work(context);
  beginDay(context);
}

export function endRequest(context: Context): void {
  for (const work of atEnd) work(context);
}

/** Also before somebody else does something to a player: what is counted for today must not end with yesterday. */
export function beginDay(context: Context): void {
  const today = dayOf(context.now);
  if (lastDay.of(context.player) === today) return;
  lastDay.set(context.player, today);
  for (const work of atNewDay) work(context);
}

export function beginSession(context: Context): void {
  for (const work of atLogin) work(context);
}
