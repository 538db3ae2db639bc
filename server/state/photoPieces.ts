import type { Tables } from '#content/table';
import { PIECES } from '#game/module/activity/activityRules';
import type { EventChip } from '#protocol/routes/eventHandler';
import type { Context } from '../handler';
import { givePhoto, hasPost } from './events';
import { later } from './later';
import { playerState } from './playerState';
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
  const { holiday } = pieceState.of(context.player);
  const photo = nextPhoto(context, context.tables.puzzle_activity);
  if (!photo) return;
  const piece = findPiece(context, holiday, photo);
  if (piece) context.push('onEventChip', piece);
  if (isWhole(holiday, photo.event_friends_id)) finishLater(context, LAST_LOOK, { photo: photo.id });
}

/** On weekends the child brings a piece of the weekend's photo from every way. The whole photo waits to be fetched. */
export function findWeekendPiece(context: Context): void {
  if (!isWeekend(context)) return;
  const photo = nextPhoto(context, context.tables.weekend_puzzle_activity);
  const piece = photo && findPiece(context, pieceState.of(context.player).weekend, photo);
  if (piece) context.push('onEventChipWeek', piece);
}

type Photo = Tables['illustration_type'];

/** The first photo of a puzzle that the album doesn't have yet. */
function nextPhoto({ player, tables }: Context, puzzles: readonly { illustration_id: number }[]): Photo | undefined {
  const photos = puzzles.map(({ illustration_id }) => tables.illustration_type.get(illustration_id));
  return photos.find((photo) => photo && !hasPost(player, photo.event_friends_id));
}

/** One of the pieces that are still missing. */
function findPiece({ chance }: Context, found: Found, { event_friends_id: event_id }: Photo): EventChip | undefined {
  found[event_id] ??= {};
  const held = found[event_id];
  const missing = Array.from({ length: PIECES }, (_, i) => i + 1).filter((place) => !(place in held));
  if (missing.length === 0) return undefined;
  const event_chip = missing[Math.floor(chance() * missing.length)];
  held[event_chip] = { event_id, event_chip };
  return held[event_chip];
}

/** Are all pieces of a post's photo there? */
export const isWhole = (found: Found, post: number): boolean => Object.keys(found[post] ?? {}).length === PIECES;
