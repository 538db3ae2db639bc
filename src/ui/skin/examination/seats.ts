interface Place {
  x: number;
  y: number;
}

/** Behind the desks: the first of them is the leader's. */
export const RANK_POSTION: readonly Place[] = [-279, -167, -55, 57, 169, 281].map((x) => ({ x, y: -183 }));

/** First seat of each table from A to D. */
const tables: readonly Place[] = [
  { x: -289, y: 103 },
  { x: 57, y: 103 },
  { x: -289, y: 387 },
  { x: 57, y: 387 },
];

export const SEATS = 6;

/** Each table has two rows of three seats; the lower row fills first. */
export function seatOf(table: number, seat: number): Place {
  const { x, y } = tables[table]!;
  return { x: x + (seat % 3) * 89, y: y - Math.floor(seat / 3) * 95 };
}
