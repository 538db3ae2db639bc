import type { PlayerRecord } from '#protocol/PlayerRecord';
import { eachDay, eachLogin } from './moments';
import { playerState } from './playerState';

export const UNKNOWN_AGE = 0;
export const MINOR = 1;
export const ADULT = 2;

/** Second up to which the time played has been counted. */
export const countedUntil = playerState('playTime', () => 0, { kept: true });

eachLogin(({ player, seconds }) => countedUntil.set(player, seconds));

/** What had been counted when the day began, for who wants to know how long somebody has played today. */
export const countedBefore = ({ canPlay, onLineTime }: PlayerRecord): number => (canPlay === MINOR ? 0 : onLineTime);

// A minor may play for a while every day; whoever doesn't say their age has one such while in all.
eachDay(({ player: { record } }) => {
  if (record.canPlay === MINOR) record.onLineTime = 0;
});
