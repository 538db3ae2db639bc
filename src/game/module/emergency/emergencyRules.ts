import type { EmergencyInfo } from '#protocol/routes/eventHandler';

/** Seconds of work income that a coin event brings: at once, or after an advertisement. */
export const PLAIN_COINS = 60;
export const ADVERT_COINS = 300;

/** Whoever has begun in time may finish so many seconds later. */
const LONGEST_PLAY = 600;

/** Whether an event that waited for the player is over. */
export function isMissed({ completed_time }: EmergencyInfo, seconds: number): boolean {
  return seconds > completed_time + LONGEST_PLAY;
}
