import type { Tables } from '#content/table';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { dayInTable } from './feastRules';

type Holiday = Tables['activity_time'];
type HolidayPhoto = Tables['puzzle_activity'];

/** In so many pieces a photo is found. */
export const PIECES = 9;
/** Where no friends can be asked, films bring so many pieces a day. */
export const FILMS_A_DAY = 5;

export function openState(holiday: Holiday, today: number): ActivityOpenState {
  const day = dayInTable(holiday, today);
  if (day < holiday.start_time) return ActivityOpenState.NotOpen;
  return day > holiday.end_time ? ActivityOpenState.Over : ActivityOpenState.Opening;
}

/** From a day or more before it begins until it is over. */
export const isShown = (holiday: Holiday, today: number): boolean =>
  dayInTable(holiday, today) >= holiday.btn_start_time && openState(holiday, today) !== ActivityOpenState.Over;

export enum PhotoState {
  Closed,
  /** Tomorrow, or whenever the holiday begins. */
  Next,
  Open,
}

/** Each day of the holiday opens another photo; `photos` are all of its, in their order. */
export function photoState(
  photo: HolidayPhoto,
  photos: readonly HolidayPhoto[],
  holiday: Holiday,
  today: number,
): PhotoState {
  const day = dayInTable(holiday, today);
  if (day >= photo.start_time) return PhotoState.Open;
  const before = photos.find(({ id }) => id === photo.id - 1);
  return photos[0]?.id === photo.id || before?.start_time === day ? PhotoState.Next : PhotoState.Closed;
}
