import { tables } from '#content/tables';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { household } from './rooms';

/** A child who has done all that his stage of life asks for, on its last day. */
export function lastDayOf(stage: number, record: Partial<PlayerRecord> = {}): PlayerChange {
  const exp = lastDayOfStage(tables.age_type, stage);
  const due = { exp, if_change: GrowthChange.NextStage, last_stop_work: exp, son_name: '小满' };
  return household(stage, { level: 5, record: { ...due, ...record } });
}
