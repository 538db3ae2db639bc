import type { EmergencyInfo, EventChip } from '#protocol/routes/eventHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** Events, stories and posts, open and done. */
export const eventState = playerState('events', (): EmergencyInfo[] => []);

/** Value of `illustration_type` for the photos of the holidays. */
const HOLIDAYS = 101;

/** The photos that outlive the child: those of the holidays, and after a whole life all of them. */
export function keptPhotos({ player, tables }: Context, isWholeLife: boolean): EmergencyInfo[] {
  const album = tables.illustration_type.filter((photo) => isWholeLife || photo.illustration_type === HOLIDAYS);
  const kept = new Set(album.map((photo) => photo.event_friends_id));
  return eventState.of(player).filter((event) => event.completed && kept.has(event.event_id));
}

/** Pieces of holiday and weekend pictures. */
export const chipState = playerState(
  'chips',
  () => ({
    holiday: {} as Record<string, Record<string, EventChip>>,
    weekend: {} as Record<string, EventChip[]>,
  }),
  { kept: true },
);
