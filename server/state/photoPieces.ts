import type { EventChip } from '#protocol/routes/eventHandler';
import type { Context } from '../handler';
import { givePhoto, hasPost } from './events';
import { later } from './later';
import { playerState } from './playerState';
import { PIECES } from './puzzles';
import { isWeekend } from './weekend';

type Found = Record<string, Record<string, EventChip>>;

/** Pieces of photos that the player collects beside the holiday's own puzzle, by the photo's post and by place. */
export const pieceState = playerState('chips', () => ({ holiday: {} as Found, weekend: {} as Found }), { kept: true });

/** Seconds in which the last piece is looked at before the photo is there. */
const LAST_LOOK = 20;

const finishLater = later('wholePhotos', (context, { photo }: { photo: number }) => void givePhoto(context, photo), {
  kept: true,
});

/** Who clears the link match wins a piece of a holiday's photo. */
export function winHolidayPiece(context: Context): void {
  const photos = context.tables.puzzle_activity.map(({ illustration_id }) => illustration_id);
  const piece = findPiece(context, pieceState.of(context.player).holiday, photos);
  if (piece) context.push('onEventChip', piece);
}

/** On weekends the child brings a piece of the weekend's photo from every way. */
export function findWeekendPiece(context: Context): void {
  if (!isWeekend(context)) return;
  const photos = context.tables.weekend_puzzle_activity.map(({ illustration_id }) => illustration_id);
  const piece = findPiece(context, pieceState.of(context.player).weekend, photos);
  if (piece) context.push('onEventChipWeek', piece);
}

/** A missing piece of the first photo that isn't whole yet. */
function findPiece(context: Context, found: Found, photos: readonly number[]): EventChip | undefined {
  const { player, tables, chance } = context;
  const postOf = (photo: number) => tables.illustration_type.get(photo)?.event_friends_id ?? 0;
  const photo = photos.find((id) => !hasPost(player, postOf(id)));
  if (!photo) return undefined;
  const event_id = postOf(photo);
  found[event_id] ??= {};
  const held = found[event_id];
  const missing = Array.from({ length: PIECES }, (_, i) => i + 1).filter((place) => !(place in held));
  if (missing.length <= 1) finishLater(context, LAST_LOOK, { photo });
  if (missing.length === 0) return undefined;
  const event_chip = missing[Math.floor(chance() * missing.length)];
  held[event_chip] = { event_id, event_chip };
  return held[event_chip];
}
