import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_eat: PartnerEatRow;
  }
}

/** A dish for a dinner with a partner. */
export interface PartnerEatRow {
  id: number;
  name: string;
  /** Item kind and amount joined by ":". */
  cost: string;
  /** Picture in the folder "npcDinner". */
  icon: string;
  /** The dish's name as a picture. */
  word_img: string;
}

export default table('partner_eat', []);
