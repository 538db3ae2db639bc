import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    partner_topic: PartnerTopicRow;
  }
}

export interface PartnerTopicRow {
  id: number;
  stage_id: number;
  partner_id: number;
  name: string;
  /** Favour won or lost by the topic. */
  likability_effect: number;
  after_talk_id: number;
}

export default table('partner_topic', []);
