import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** The entrance exams the child has sat. */
export const schoolState = playerState('schools', (): SchoolRecord[] => []);

/** The schools of his stage that have admitted the child. */
export function admittingSchools({ player, tables }: Context): number[] {
  const passed = schoolState.of(player).filter(({ pass }) => pass);
  const ids = passed.map(({ school_id }) => school_id);
  return ids.filter((id) => tables.school_type.get(id)?.stage_id === player.record.stage);
}

/** The best of them, 0 for none: ids rise with the schools' rank. */
export const admittingSchool = (context: Context): number => Math.max(0, ...admittingSchools(context));
