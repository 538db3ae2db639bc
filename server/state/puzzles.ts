import { CURRENT_HOLIDAY, isShown } from '#game/module/activity/activityRules';
import { FragmentGetType } from '#protocol/enums/FragmentGetType';
import type { PuzzlePiece, PuzzleRecord } from '#protocol/routes/activityHandler';
import type { Context } from '../handler';
import { dayOf } from '../world/ServerClock';
import { eachDay } from './moments';
import { playerState } from './playerState';

export const PIECES = 9;
/** Pieces that the child finds in a day, and how many of them the photo still lacks. */
const FINDS_A_DAY = 6;
const SHARE_OF_MISSING = 0.7;

/** The holiday's photos and their pieces, by photo and place. */
export const puzzleState = playerState(
  'puzzles',
  () => ({
    photos: {} as Record<string, PuzzleRecord>,
    pieces: {} as Record<string, Record<string, PuzzlePiece>>,
    /** Pieces that friends may fetch: "photo:place". They stay the player's until somebody comes. */
    offers: [] as string[],
    found: 0,
    watched: 0,
  }),
  { kept: true },
);

eachDay(({ player }) => {
  const state = puzzleState.of(player);
  state.found = 0;
  state.watched = 0;
});

/** The photos of the holiday, on its days. */
function holidayPhotos({ tables, now }: Context) {
  const holiday = tables.activity_time.get(CURRENT_HOLIDAY);
  if (!holiday || !isShown(holiday, Number(dayOf(now)))) return [];
  return tables.puzzle_activity.filter((row) => row.activity_id === holiday.id);
}

export const isPhotoOpen = (context: Context, pid: number): boolean =>
  holidayPhotos(context).some((row) => row.id === pid && row.start_time <= Number(dayOf(context.now)));

/** Gives every photo of the holiday its record and its nine places. */
export function prepareHoliday(context: Context): void {
  const { photos, pieces } = puzzleState.of(context.player);
  for (const { id } of holidayPhotos(context)) {
    photos[id] ??= { pid: id, complete: 0, reward: 0, sub: 0 };
    pieces[id] ??= Object.fromEntries(
      Array.from({ length: PIECES }, (_, i) => [i + 1, { fragment: i + 1, num: 0, compose: 0 }]),
    );
  }
}

export function pieceOf(context: Context, pid: number, place: number): PuzzlePiece | undefined {
  prepareHoliday(context);
  return puzzleState.of(context.player).pieces[pid]?.[place];
}

export function changePiece(context: Context, pid: number, piece: PuzzlePiece, by: number, how: FragmentGetType): void {
  piece.num += by;
  context.push('onNewYear', { data: { pid, ...piece }, type: how });
}

/** While a holiday runs, whatever the child does may bring a piece of an open photo. */
export function findHolidayPiece(context: Context): void {
  const { player, chance } = context;
  prepareHoliday(context);
  const state = puzzleState.of(player);
  const open = holidayPhotos(context).filter(({ id }) => isPhotoOpen(context, id) && !state.photos[id].complete);
  const photo = open[Math.floor(chance() * open.length)];
  if (!photo || state.found >= FINDS_A_DAY) return;
  const pieces = Object.values(state.pieces[photo.id]);
  const missing = pieces.filter(({ num, compose }) => !num && !compose);
  const choice = missing.length > 0 && chance() < SHARE_OF_MISSING ? missing : pieces;
  state.found++;
  changePiece(context, photo.id, choice[Math.floor(chance() * choice.length)], 1, FragmentGetType.Auto);
}
