import { TurnBtnState } from '#protocol/enums/TurnBtnState';

/** With so many turns left today, and some numbers at which one costs an advertisement. */
export function turnState(left: number, forAdvert: readonly number[]): TurnBtnState {
  if (left <= 0) return TurnBtnState.Limit;
  return forAdvert.includes(left) ? TurnBtnState.Ad : TurnBtnState.Free;
}

/** On which of the eight slices a prize lies. */
export const placeOf = (prizeId: number): number => (prizeId - 1) % 8;

/** Degrees at which the wheel stops, so that the prize lies under the pointer. */
export function angleOf(prizeId: number): number {
  return 360 - (45 * placeOf(prizeId) + 22.5);
}
