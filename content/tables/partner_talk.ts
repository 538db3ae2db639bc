import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_talk: PartnerTalkRow;
  }
}

/** A line of a talk; lines with one `talk_id` follow one another. */
export interface PartnerTalkRow {
  id: number;
  talk_id: number;
  name: string;
  vertical_drawing: string;
  text: string;
}

export default table('partner_talk', []);
