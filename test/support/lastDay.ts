import { tables } from '#content/tables';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { household } from './rooms';

/** A child who has done all that his stage of life asks for, on its last day. */
export function lastDayOf(stage: number, record: Partial<PlayerRecord> = {}): PlayerChange {
  const exp = lastDayOfStage(tables.age_type, stage);
  const due = { exp, if_change: GrowthChange.NextStage, last_stop_work: exp, son_name: '小满' };
  const player = household(stage, { level: 5, record: { ...due, ...record } });
  return { ...player, sections: { ...player.sections, schools: admitted(stage) } };
}

/** All schools of the stage have admitted him: none calls for pupils any more. */
export function admitted(stage: number): SchoolRecord[] {
  const schools = tables.school_type.filter(({ stage_id }) => stage_id === stage);
  return schools.map(({ id }) => ({ school_id: id, num: 1, pass: 1 }));
}
