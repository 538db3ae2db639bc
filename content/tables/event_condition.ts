import type { EmergencyType } from '#protocol/enums/EmergencyType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    event_condition: EventConditionRow;
  }
}

/** Something that can happen, and when. */
export interface EventConditionRow {
  id: number;
  type: EmergencyType;
  /** What the notice on the home screen says. */
  event_text: string;
  /** Row of `event_pk`, `event_coin` or `circle_of_friends`. */
  event_type_id: number;
  stage_id: number;
  /** Growth day from which it can happen. */
  exp: number;
  /** Weight among the events that can happen. */
  chance: number;
}

export default table('event_condition', []);
