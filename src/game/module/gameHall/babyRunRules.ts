/** What a cell does that gives nothing. */
export enum BabyCellType {
  Nothing = 0,
  GoForward = 1001,
  FreeMoves = 1002,
}

/** On all other cells lies something to take along; their type says what. */
export const holdsGoods = (type: number): boolean => !(type in BabyCellType);

/** So many cells further on the round; the last one is followed by the first. */
export function cellAfter(cell: number, steps: number, cells: number): number {
  return ((cell - 1 + steps) % cells) + 1;
}
