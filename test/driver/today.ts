/** An ordinary Tuesday without a holiday: the date of whatever is played, unless it says otherwise. */
export const TODAY = new Date(2027, 0, 12, 10).getTime();
export const SATURDAY = new Date(2027, 0, 9, 10).getTime();
