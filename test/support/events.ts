import { tables } from '#content/tables';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { TODAY } from '../driver/today';

const now = TODAY / 1000;

function eventOf(id: number, rest: Pick<EmergencyInfo, 'completed' | 'completed_time'>): EmergencyInfo {
  const { type, stage_id } = tables.event_condition.get(id)!;
  return { id, event_id: id, type, stage: stage_id, ...rest };
}

/** Something that waits for the player. */
export const waiting = (id: number, minutes = 20): EmergencyInfo =>
  eventOf(id, { completed: 0, completed_time: now + minutes * 60 });

/** Something that stands in the friends’ circle. */
export const posted = (id: number, minutesAgo = 0): EmergencyInfo =>
  eventOf(id, { completed: 1, completed_time: now - minutesAgo * 60 });
