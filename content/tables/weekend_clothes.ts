import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    weekend_clothes: WeekendClothesRow;
  }
}

/** An outfit for inviting friends. */
export interface WeekendClothesRow {
  id: number;
  num: number;
  clothes_id: number;
}

export default table('weekend_clothes', [
  { id: 1, num: 3, clothes_id: 10006 },
  { id: 2, num: 3, clothes_id: 20006 },
  { id: 3, num: 3, clothes_id: 30006 },
  { id: 4, num: 3, clothes_id: 40006 },
]);
