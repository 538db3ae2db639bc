const MOST_MINUTES = 30;

/** With this many minutes everybody begins; ten levels of work add one. */
const FIRST_MINUTES = 3;
const LEVELS_FOR_A_MINUTE = 10;

/** Seconds of full income for the time away. The higher the work, the longer it goes on by itself. */
export function paidSecondsAway(secondsAway: number, levels: readonly number[]): number {
  const sum = levels.reduce((total, level) => total + level, 0);
  const minutes = Math.min(MOST_MINUTES, FIRST_MINUTES + sum / LEVELS_FOR_A_MINUTE);
  return Math.min(secondsAway, minutes * 60);
}
