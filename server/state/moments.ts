import { dayCounters } from '#protocol/dayCounters';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Context } from '../handler';
import { lastDay } from './calendar';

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

eachDay(({ player: { record } }) => {
  for (const counter of dayCounters) record[counter] = 0;
  record.cash_sign = 0;
});

/** Seconds in which something began, or up to which it is counted. */
const pastSeconds = [
  'add_time',
  'mood_user_time',
  'mood_user_laji',
  'spe_add_time',
  'spe_last_time',
  'spe_learn_time',
] as const satisfies (keyof PlayerRecord)[];

// A clock that was ahead for a while must not keep anything waiting until it is as late again.
eachRequest(({ player: { record }, seconds }) => {
  for (const key of pastSeconds) record[key] = Math.min(record[key], seconds);
});

/**
 * Names a second of the record in which something ends, and how many seconds it lasts at most. What began while the clock
 * was ahead isn't longer from now on.
 */
export function lastsAtMost(key: KeyOfNumbers, most: (context: Context) => number): void {
  eachRequest((context) => {
    const { record } = context.player;
    record[key] = Math.min(record[key], context.seconds + most(context));
  });
}

type KeyOfNumbers = { [Key in keyof PlayerRecord]: PlayerRecord[Key] extends number ? Key : never }[keyof PlayerRecord];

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
  const { player, today } = context;
  const last = lastDay.of(player);
  if (last === today) return;
  lastDay.set(player, today);
  if (last < today) for (const work of atNewDay) work(context);
  // The server's clock was ahead.
  else if (player.record.sign_time > today) player.record.sign_time = today;
}

export function beginSession(context: Context): void {
  for (const work of atLogin) work(context);
}
