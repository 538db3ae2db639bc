import { EmergencyType } from '#protocol/enums/EmergencyType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { playerState } from './playerState';

/** Events, stories and posts, open and done. */
export const eventState = playerState('events', (): EmergencyInfo[] => []);

export function eventOf(player: Player, id: number): EmergencyInfo | undefined {
  return eventState.of(player).find((event) => event.event_id === id);
}

/** Whether this stands in the player's friends' circle. */
export function hasPost(player: Player, id: number): boolean {
  const event = eventOf(player, id);
  return event?.type === EmergencyType.Friends && event.completed > 0;
}

type Reader = (context: Context, post: number) => void;
const readers: Reader[] = [];

/** Names who sees what a player has just posted. */
export function eachPost(read: Reader): void {
  readers.push(read);
}

/** Puts something into the friends' circle, and its photo into the album. Nothing stands there twice. */
export function addPost(context: Context, id: number): EmergencyInfo | undefined {
  const { player, seconds, tables } = context;
  const row = tables.event_condition.get(id);
  if (row?.type !== EmergencyType.Friends || hasPost(player, id)) return undefined;
  const { stage } = player.record;
  const post = { id, event_id: id, type: row.type, stage, completed: 1, completed_time: seconds };
  eventState.of(player).push(post);
  for (const read of readers) read(context, id);
  return post;
}

/** The same for a photo that the child has brought. The client hears of it before the reply that shows it. */
export function givePhoto(context: Context, photoId: number): EmergencyInfo | undefined {
  const photo = context.tables.illustration_type.get(photoId);
  const post = photo && addPost(context, photo.event_friends_id);
  if (post) context.pushFirst('onEvent', post);
  return post;
}

/** Value of `illustration_type` for the photos of the holidays. */
const HOLIDAYS = 101;

/**
 * The photos that outlive the child: those of the holidays and of his outfits, which come only once, and after a whole
 * life all of them.
 */
export function keptPhotos({ player, tables }: Context, isWholeLife: boolean): EmergencyInfo[] {
  const ofOutfits = new Set(tables.clothes_type.map((outfit) => outfit.illustration_id));
  const album = tables.illustration_type.filter(
    (photo) => isWholeLife || photo.illustration_type === HOLIDAYS || ofOutfits.has(photo.id),
  );
  const kept = new Set(album.map((photo) => photo.event_friends_id));
  return eventState.of(player).filter((event) => event.completed && kept.has(event.event_id));
}
