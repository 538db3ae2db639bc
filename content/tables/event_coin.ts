import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    event_coin: EventCoinRow;
  }
}

/** An event that ends in coins. */
export interface EventCoinRow {
  id: number;
  story_id: number;
}

export default table('event_coin', []);
