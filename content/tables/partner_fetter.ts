import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_fetter: PartnerFetterRow;
  }
}

/** What a good friend gives away for ever. */
export interface PartnerFetterRow {
  /** The partner. */
  id: number;
  name: string;
  /** Attribute and percent joined by ":". */
  effect: string;
  icon: string;
}

export default table('partner_fetter', []);
