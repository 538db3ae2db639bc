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
  { id: 1, stage_id: 1, max_close: 0, away_close: 0, repay_mood: 0, search_cost: 0, initial_mood: 0, initial_close: 0 },
  { id: 2, stage_id: 2, max_close: 0, away_close: 0, repay_mood: 0, search_cost: 0, initial_mood: 0, initial_close: 0 },
  {
    id: 3,
    stage_id: 3,
    max_close: 1000,
    away_close: 0,
    repay_mood: 10,
    search_cost: 300000000,
    initial_mood: 0,
    initial_close: 100,
  },
  {
    id: 4,
    stage_id: 4,
    max_close: 1000,
    away_close: 0,
    repay_mood: 10,
    search_cost: 33000000000,
    initial_mood: 0,
    initial_close: 100,
  },
  {
    id: 5,
    stage_id: 5,
    max_close: 1000,
    away_close: 0,
    repay_mood: 10,
    search_cost: 3630000000000,
    initial_mood: 0,
    initial_close: 100,
  },
  {
    id: 6,
    stage_id: 6,
    max_close: 1000,
    away_close: 0,
    repay_mood: 10,
    search_cost: 399300000000000,
    initial_mood: 0,
    initial_close: 100,
  },
  {
    id: 7,
    stage_id: 7,
    max_close: 1000,
    away_close: 0,
    repay_mood: 10,
    search_cost: 43923000000000000,
    initial_mood: 0,
    initial_close: 100,
  },
  { id: 8, stage_id: 8, max_close: 0, away_close: 0, repay_mood: 0, search_cost: 0, initial_mood: 0, initial_close: 0 },
]);
