import type { Tables } from '#content/table';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';

/** The holiday that has its photos. */
export const CURRENT_HOLIDAY = HolidayActivityId.Spring;

type Holiday = Tables['activity_time'];

/** Days are written as YYYYMMDD. */
export function openState({ start_time, end_time }: Holiday, today: number): ActivityOpenState {
  if (today < start_time) return ActivityOpenState.NotOpen;
  return today > end_time ? ActivityOpenState.Over : ActivityOpenState.Opening;
}

/** From a day before it begins until it is over. */
export const isShown = (holiday: Holiday, today: number): boolean =>
  today >= holiday.btn_start_time && openState(holiday, today) !== ActivityOpenState.Over;

export enum PhotoState {
  Closed,
  /** Tomorrow, or whenever the holiday begins. */
  Next,
  Open,
}

/** Each day of the holiday opens another photo; `photos` are all of its, in their order. */
export function photoState(
  photo: Tables['puzzle_activity'],
  photos: readonly Tables['puzzle_activity'][],
  today: number,
): PhotoState {
  if (today >= photo.start_time) return PhotoState.Open;
  const before = photos.find(({ id }) => id === photo.id - 1);
  return photos[0]?.id === photo.id || before?.start_time === today ? PhotoState.Next : PhotoState.Closed;
}
