import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    illustration_type: IllustrationTypeRow;
  }
}

/** A photo of the album. */
export interface IllustrationTypeRow {
  id: number;
  /** A stage 1 to 8, or 100, 101 (holidays) and 201. */
  illustration_type: number;
  story_id: number;
  /** Event whose post shows the photo. */
  event_friends_id: number;
  /** How to get it. */
  desc: string;
  rare: number;
  /** Flowers for a photo that hasn't been taken. */
  flo_cost: number;
}

export default table('illustration_type', []);
