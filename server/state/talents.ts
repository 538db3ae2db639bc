import { talentEffect } from '#game/module/specialty/talentRules';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

const COURSE_SLOTS = 3;

export const talentState = playerState('talents', (): TalentRecord[] => []);

/** The client never makes a place of its own, so the empty ones are here, too. */
export const courseState = playerState('course', ({ id }): CourseSlotInfo[] =>
  Array.from({ length: COURSE_SLOTS }, (_, index) => ({ uid: id, pos: index + 1, sid: 0, fid: '', f_add: 0 })),
);

/** How strong one of the child's talents is, 0 without it. */
export function talentOf({ player, tables }: Context, id: SpecialtyId): number {
  return talentEffect(tables.specialty_train, talentState.of(player), id);
}
