import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_illustrated: PartnerIllustratedRow;
  }
}

/** A photo with a partner. */
export interface PartnerIllustratedRow {
  id: number;
  story_id: number;
  /** Picture in the folder "NpcStudy". */
  img: string;
  /** Width and height joined by ":". */
  img_size: string;
}

export default table('partner_illustrated', []);
