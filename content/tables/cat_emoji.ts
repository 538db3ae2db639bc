import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cat_emoji: CatEmojiRow;
  }
}

/** What the cat thinks, by how close it is. */
export interface CatEmojiRow {
  id: number;
  /** Closeness in percent up to which the row holds. */
  close_per: number;
  /** Pictures in the folder "emoji", separated by ",". */
  cat_emoji: string;
}

export default table('cat_emoji', []);
