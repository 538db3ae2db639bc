import type { EmergencyInfo, EventChip } from '#protocol/routes/eventHandler';
import { playerState } from './playerState';

/** Events, stories and posts, open and done. */
export const eventState = playerState('events', (): EmergencyInfo[] => []);

/** Pieces of holiday and weekend pictures. */
export const chipState = playerState(
  'chips',
  () => ({
    holiday: {} as Record<string, Record<string, EventChip>>,
    weekend: {} as Record<string, EventChip[]>,
  }),
  { kept: true },
);
