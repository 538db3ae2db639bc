import type { Tables } from '#content/table';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';

/*
 * Holidays come round every year, but the tables hold the days of one: whatever the date, it is looked up there as the day
 * on which the same feast was as near. Days are written as YYYYMMDD.
 */

type Holiday = Tables['activity_time'];

const DAY_MS = 86_400_000;

/** First year of the lists below. */
const FIRST_YEAR = 2020;
/** Feasts that follow the moon, as month and day of each year. */
const moonFeasts: Partial<Record<HolidayActivityId, readonly number[]>> = {
  [HolidayActivityId.Spring]: [
    ...[125, 212, 201, 122, 210, 129, 217, 206, 126, 213, 203, 123, 211, 131, 219],
    ...[208, 128, 215, 204, 124, 212, 201, 122, 210, 130, 217, 206, 126, 214, 202],
  ],
  [HolidayActivityId.Duanwu]: [
    ...[625, 614, 603, 622, 610, 531, 619, 609, 528, 616, 605, 624, 612, 601, 620],
    ...[610, 530, 618, 607, 527, 614, 603, 622, 611, 531, 619, 608, 529, 615, 604],
  ],
};

const yearOf = (day: number): number => Math.floor(day / 10_000);

const msOf = (day: number): number => Date.UTC(yearOf(day), (Math.floor(day / 100) % 100) - 1, day % 100);

function addDays(day: number, days: number): number {
  const date = new Date(msOf(day) + days * DAY_MS);
  return date.getUTCFullYear() * 10_000 + (date.getUTCMonth() + 1) * 100 + date.getUTCDate();
}

function feastIn(year: number, { id, start_time }: Holiday): number {
  return year * 10_000 + (moonFeasts[id]?.[year - FIRST_YEAR] ?? start_time % 10_000);
}

/** By how many days the holiday was later than in its table when its button came last. */
function daysLater(holiday: Holiday, today: number): number {
  const tableYear = yearOf(holiday.start_time);
  for (let year = yearOf(today); year > tableYear; year--) {
    const days = (msOf(feastIn(year, holiday)) - msOf(feastIn(tableYear, holiday))) / DAY_MS;
    if (addDays(holiday.btn_start_time, days) <= today) return days;
  }
  return 0;
}

/** Today as the holiday's table counts it. */
export const dayInTable = (holiday: Holiday, today: number): number => addDays(today, -daysLater(holiday, today));

/** When a day of the holiday's table comes, or came last. */
export const dayThisTime = (holiday: Holiday, day: number, today: number): number =>
  addDays(day, daysLater(holiday, today));

/** The holiday whose button came last, whether it is on or over. */
export function latestHoliday(holidays: readonly Holiday[], today: number): Holiday | undefined {
  const begin = (holiday: Holiday) => dayThisTime(holiday, holiday.btn_start_time, today);
  const begun = holidays.filter((holiday) => begin(holiday) <= today);
  return begun.sort((one, other) => begin(other) - begin(one))[0] ?? holidays[0];
}
