import type { NpcChatState } from '#protocol/enums/NpcChatState';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_talk_condition: PartnerTalkConditionRow;
  }
}

/** Which talk belongs to a moment; of several the one that asks for most favour. */
export interface PartnerTalkConditionRow {
  id: number;
  stage_id: number;
  partner_id: number;
  type: NpcChatState;
  likability: number;
  talk_id: number;
}

export default table('partner_talk_condition', []);
