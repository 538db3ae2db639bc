import { GamePlayType } from '#protocol/enums/GamePlayType';

/** How the next play begins while so many are left today. With some numbers left it costs an advertisement. */
export function playType(left: number, forAdvert: readonly number[]): GamePlayType {
  if (!(left > 0)) return GamePlayType.TimeLimit;
  return forAdvert.includes(left) ? GamePlayType.CostPlay : GamePlayType.FreePlay;
}

export interface LinkMatchPrize {
  full: number;
  /** What the last second still brings. */
  least: number;
  /** Seconds within which everything is paid, and how long a game lasts. */
  fullWithin: number;
  length: number;
}

/** A cleared board pays less with each second after the first ones, an unfinished one for what is gone from it. */
export function linkMatchReward(
  { full, least, fullWithin, length }: LinkMatchPrize,
  seconds: number,
  share: number,
): number {
  if (seconds >= length) return Math.floor(least * share);
  const late = Math.max(0, seconds - fullWithin) / (length - fullWithin);
  return Math.round(full - (full - least) * late);
}

/** The quickest coins follow each other in so many milliseconds, and after so many small ones there is a big one. */
export const COIN_RAIN = { shortestPause: 150, bigCoinInterval: 10, bombInterval: 20 } as const;

/** More than anybody can catch in a coin rain. */
export function mostCoins(seconds: number, small: number, big: number): number {
  const coins = Math.ceil((seconds * 1000) / COIN_RAIN.shortestPause) + 1;
  return coins * small + Math.ceil(coins / COIN_RAIN.bigCoinInterval) * big;
}
