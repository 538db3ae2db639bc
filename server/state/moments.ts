import { dayCounters } from '#protocol/dayCounters';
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

eachDay(({ player: { record } }) => {
  for (const counter of dayCounters) record[counter] = 0;
  record.cash_sign = 0;
  record.daily_task = 0;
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
