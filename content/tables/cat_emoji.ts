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

/** Ends each list on both sides, so that a draw which favours the middle gives every picture the same chance. */
const CALM = 'cw_icon_17';

const row = (id: number, close_per: number, ...moods: string[]) => ({
  id,
  close_per,
  cat_emoji: [CALM, ...moods, CALM].join(','),
});

export default table(
  'cat_emoji',
  [
    row(1, 25, 'cw_icon_18', 'cw_icon_19', 'cw_icon_20', 'cw_icon_21'),
    row(2, 50, 'cw_icon_19', 'cw_icon_21', 'cw_icon_22', 'cw_icon_23'),
    row(3, 75, 'cw_icon_22', 'cw_icon_23', 'cw_icon_24', 'cw_icon_25'),
    row(4, 100, 'cw_icon_24', 'cw_icon_25', 'cw_icon_26', 'cw_icon_27'),
  ],
  { cat_emoji: 'emoji/' },
);
