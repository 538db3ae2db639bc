import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cat: CatRow;
  }
}

/** The cat in a stage of the child's life; read by its place in the list. */
export interface CatRow {
  id: number;
  stage_id: number;
  /** Most closeness, 0 where there is no cat. */
  max_close: number;
  /** The cat stays while it has so much closeness. */
  away_close: number;
  /** Mood at which it brings a present. */
  repay_mood: number;
  /** Coins for finding it again. */
  search_cost: number;
  initial_mood: number;
  initial_close: number;
}

export default table('cat', [
  row(1),
  row(2),
  row(3, 300_000_000),
  row(4, 33_000_000_000),
  row(5, 3_630_000_000_000),
  row(6, 399_300_000_000_000),
  row(7, 43_923_000_000_000_000),
  row(8),
]);

/** The cat lives with the family as long as finding it has a price. */
function row(stage: number, search_cost = 0): CatRow {
  const isHere = search_cost > 0;
  return {
    id: stage,
    stage_id: stage,
    max_close: isHere ? 1000 : 0,
    away_close: 0,
    repay_mood: isHere ? 10 : 0,
    search_cost,
    initial_mood: 0,
    initial_close: isHere ? 100 : 0,
  };
}
