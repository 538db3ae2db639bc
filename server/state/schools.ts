import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** The entrance exams the child has sat. */
export const schoolState = playerState('schools', (): SchoolRecord[] => []);

/** The best school of his stage that has admitted the child, 0 for none: ids rise with the schools' rank. */
export function admittingSchool({ player, tables }: Context): number {
  const passed = schoolState.of(player).filter(({ pass }) => pass);
  const ofStage = passed.filter(({ school_id }) => tables.school_type.get(school_id)?.stage_id === player.record.stage);
  return Math.max(0, ...ofStage.map(({ school_id }) => school_id));
}
