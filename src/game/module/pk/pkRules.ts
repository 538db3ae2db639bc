import type { Tables } from '#content/table';
import { PkType } from '#protocol/enums/PkType';

/** Challenges of others that wait for an answer. While there are so many, no more come. */
export const CHALLENGES_KEPT = 30;

/** Rows of settings: with `data1` challenges left, the next one costs `data2` flowers. */
const PRICE_ROWS = [94, 95, 96];

/** Flowers that the next challenge costs. They count only if all of their rows are there. */
export function pkPrice(left: number, rowOf: (id: number) => Tables['config'] | null | undefined): number {
  const rows = PRICE_ROWS.map(rowOf);
  return rows.every(Boolean) ? (rows.find((row) => row?.data1 === left)?.data2 ?? 0) : 0;
}

export function pkTypeOf(left: number, price: number): PkType {
  if (left <= 0) return PkType.TimeLimit;
  return price > 0 ? PkType.CostPk : PkType.FreePk;
}
