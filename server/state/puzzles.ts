import { isShown, PIECES } from '#game/module/activity/activityRules';
import { dayInTable, dayThisTime, latestHoliday } from '#game/module/activity/feastRules';
import { FragmentGetType } from '#protocol/enums/FragmentGetType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { PuzzleCompleteState } from '#protocol/enums/PuzzleCompleteState';
import type { PuzzlePiece, PuzzleRecord } from '#protocol/routes/activityHandler';
import { type Context, isCount } from '../handler';
import { Dice } from '../world/Dice';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** Pieces that the child finds in a day, and how many of them the photo still lacks. */
const FINDS_A_DAY = 10;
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
    /** By photo, when the feast began on which it was seen last. */
    feasts: {} as Record<string, number>,
  }),
  { kept: true },
);

eachDay(({ player }) => {
  puzzleState.of(player).found = 0;
});

/** The photos of the holiday, on its days, and when it began this time. */
function holidayPhotos(context: Context): { id: number; isOpen: boolean; feast: number }[] {
  const { tables } = context;
  const today = Number(context.today);
  const holiday = latestHoliday(tables.activity_time, today);
  if (!holiday || !isShown(holiday, today)) return [];
  const photos = tables.puzzle_activity.filter((row) => row.activity_id === holiday.id);
  const feast = dayThisTime(holiday, holiday.start_time, today);
  return photos.map(({ id, start_time }) => ({ id, isOpen: start_time <= dayInTable(holiday, today), feast }));
}

export const isPhotoOpen = (context: Context, pid: number): boolean =>
  holidayPhotos(context).some(({ id, isOpen }) => id === pid && isOpen);

/** Gives every photo of the holiday its record and its nine places. */
export function prepareHoliday(context: Context): void {
  const state = puzzleState.of(context.player);
  const { photos, pieces, feasts } = state;
  for (const { id, isOpen, feast } of holidayPhotos(context)) {
    // Next year there is something to do again, and another gift.
    if (photos[id]?.reward && (feasts[id] ?? feast) !== feast) {
      delete photos[id];
      delete pieces[id];
      state.offers = state.offers.filter((offer) => !offer.startsWith(`${id}:`));
    }
    feasts[id] = feast;
    photos[id] ??= { pid: id, complete: PuzzleCompleteState.No, reward: 0, sub: 0 };
    // Next year he can be reminded again.
    if (isOpen) photos[id].sub = 0;
    pieces[id] ??= Object.fromEntries(
      Array.from({ length: PIECES }, (_, i) => [i + 1, { fragment: i + 1, num: 0, compose: 0 }]),
    );
  }
}

export function photoOf(context: Context, pid: number): PuzzleRecord | undefined {
  prepareHoliday(context);
  return isCount(pid) ? puzzleState.of(context.player).photos[pid] : undefined;
}

export const pieceOf = (context: Context, pid: number, place: number): PuzzlePiece | undefined =>
  photoOf(context, pid) && isCount(place) ? puzzleState.of(context.player).pieces[pid]?.[place] : undefined;

export const offerOf = (pid: number, place: number): string => `${pid}:${place}`;

/** Whoever has used the last piece of a kind doesn't offer it any more. */
export function changePiece(context: Context, pid: number, piece: PuzzlePiece, by: number, how: FragmentGetType): void {
  piece.num += by;
  const state = puzzleState.of(context.player);
  if (piece.num === 0) state.offers = state.offers.filter((offer) => offer !== offerOf(pid, piece.fragment));
  context.push('onNewYear', { data: { pid, ...piece }, type: how });
}

/**
 * While a holiday runs, whatever the child does may bring a piece of the first photo that lacks one: one that is finished
 * pleases more than three with gaps. Pieces wait until the player knows the page where they belong.
 */
export function findHolidayPiece(context: Context): void {
  if (!(context.player.record.guide_func & GuideStep.FuncGuideSign)) return;
  prepareHoliday(context);
  const state = puzzleState.of(context.player);
  // One throw decides it all: what else a childhood brings doesn't depend on the calendar.
  const dice = new Dice();
  dice.seed(context.chance() * 2 ** 32);
  const piecesOf = (photo: number) => Object.values(state.pieces[photo]);
  const missingOf = (photo: number) => piecesOf(photo).filter(({ num, compose }) => !num && !compose);
  const photo = holidayPhotos(context).find(({ id, isOpen }) => isOpen && missingOf(id).length > 0);
  if (!photo || state.found >= FINDS_A_DAY) return;
  const choice = dice.roll() < SHARE_OF_MISSING ? missingOf(photo.id) : piecesOf(photo.id);
  state.found++;
  changePiece(context, photo.id, choice[Math.floor(dice.roll() * choice.length)], 1, FragmentGetType.Auto);
}
