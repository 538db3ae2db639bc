import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_npc_type: PartnerNpcTypeRow;
  }
}

/** A friend of one's own age. */
export interface PartnerNpcTypeRow {
  id: number;
  partner_id: number;
  name: string;
  /** Whole figure, shown as stage + "_" + file in the folder "partner". */
  vertical_drawing: string;
  /** Head, in the same way from the folder "partnerIcon". */
  icon: string;
  introduction: string;
  /** Attribute and level joined by ":" that are needed first. */
  condition: string;
  /** Attributes she studies well, one bit each. */
  train_good: number;
  /** Picture in the folder "NpcStudy"; so are the next two. */
  study_img: string;
  movie_img: string;
  eat_img: string;
  /** Kinds of film she likes, joined by "_". */
  movie_like: string;
  /** Dishes she likes, joined by "_". */
  eat_like: string;
  /** Event with the wedding photo. */
  ending_event_id: number;
}

export default table('partner_npc_type', []);
