/** Weight of each of the first 17 digits, and the last character for every remainder. */
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const LAST_CHARACTERS = '10X98765432';

/** The birthday in a Chinese identity-card number, or nothing when the number can't be one. */
export function birthdayOf(number: string): Date | undefined {
  const [, year, month, day] = /^\d{6}(\d{4})(\d\d)(\d\d)\d{3}[\dX]$/.exec(number) ?? [];
  if (!year) return undefined;
  const sum = WEIGHTS.reduce((total, weight, place) => total + weight * Number(number[place]), 0);
  if (LAST_CHARACTERS[sum % 11] !== number[17]) return undefined;
  const birthday = new Date(Number(year), Number(month) - 1, Number(day));
  const isRealDay = birthday.getMonth() === Number(month) - 1 && birthday.getDate() === Number(day);
  return isRealDay ? birthday : undefined;
}
