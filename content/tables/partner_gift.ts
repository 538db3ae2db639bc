import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_gift: PartnerGiftRow;
  }
}

export interface PartnerGiftRow {
  id: number;
  stage_id: number;
  name: string;
  desc: string;
  /** Item kind and amount joined by ":". */
  cost: string;
  /** Partners who love it, separated by ",". */
  like: string;
  dislike: string;
}

export default table('partner_gift', []);
