import type { NpcEventType } from '#protocol/enums/NpcEventType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_event: PartnerEventRow;
  }
}

/** Something that happens once a partner likes the child enough. */
export interface PartnerEventRow {
  id: number;
  stage_id: number;
  type: NpcEventType;
  partner_id: number;
  /** Place where the partner must be, 0 for anywhere. */
  map_id: number;
  likability: number;
  /** Row of `partner_illustrated` or `partner_fetter`. */
  partner_event_id: number;
}

export default table('partner_event', []);
