/** So many seconds of work, also for who doesn't earn yet. */
export function loanSum(coinsPerSecond: number, seconds: number, talentFactor: number): number {
  return Math.max(1, coinsPerSecond) * seconds * talentFactor;
}
