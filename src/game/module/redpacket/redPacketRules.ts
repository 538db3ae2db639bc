/** The day of life that brings the packet of the first month. */
export const FULL_MONTH = 30;

/** Days from this one until the next that one of the intervals ends. */
export function nextPacketIn(day: number, ...intervals: readonly number[]): number {
  return Math.min(...intervals.map((interval) => interval - (day % interval)));
}

/** Money is counted in whole fen: the yuan, and the two digits after the point. */
export function splitMoney(fen: number): [yuan: string, cents: string] {
  return [String(Math.floor(fen / 100)), String(fen % 100).padStart(2, '0')];
}

export const moneyText = (fen: number): string => splitMoney(fen).join('.');
