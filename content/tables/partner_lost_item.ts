import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_lost_item: PartnerLostItemRow;
  }
}

/** Something a partner lost. */
export interface PartnerLostItemRow {
  id: number;
  stage_id: number;
  partner_id: number;
  name: string;
  desc: string;
  /** Growth day from which it can be found. */
  exp: number;
  /** Favour for bringing it back. */
  add_likability: number;
  /** Favour lost by giving it to somebody else. */
  reduce_likability: number;
}

export default table('partner_lost_item', []);
