import { TurnBtnState } from '#protocol/enums/TurnBtnState';

/** With so many turns left today, and some numbers at which one costs an advertisement. */
export function turnState(left: number, forAdvert: readonly number[]): TurnBtnState {
  if (left <= 0) return TurnBtnState.Limit;
  return forAdvert.includes(left) ? TurnBtnState.Ad : TurnBtnState.Free;
}

/** Degrees at which the wheel stops, so that the prize lies under the pointer. */
export function angleOf(prizeId: number): number {
  const place = (prizeId - 1) % 8;
  return 360 - (45 * place + 22.5);
}
