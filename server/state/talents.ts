import {
  gainsOf,
  helpOf,
  isArranged,
  levelAt,
  MOST_HELPERS,
  readHelpers,
  SPEED_POINTS_MAX,
  savedSeconds,
  talentEffect,
  trainingSeconds,
} from '#game/module/specialty/talentRules';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';
import type { Context } from '../handler';
import { friendOf } from './friends';
import { eachLogin } from './moments';
import { playerState } from './playerState';

/*
 * A training in the record: `spe_learn_time` is the second in which it began, 0 for none, `spe_learn_sub` the seconds
 * that holding the button has added. `spe_learn_b` are course points, counted up to `spe_add_time`, and `spe_learn_t`
 * speed points, counted up to `spe_last_time`.
 */

const COURSE_SLOTS = 3;
/** The clock of the game may be ahead of the server's by as much. */
const TOLERANCE = 1;

export const talentState = playerState('talents', (): TalentRecord[] => []);

const emptyCourse = (uid: number, pos: number): CourseSlotInfo => ({ uid, pos, sid: 0, fid: '', f_add: 0 });

/** The client never makes a place of its own, so the empty ones are here, too. */
export const courseState = playerState('course', ({ id }): CourseSlotInfo[] =>
  Array.from({ length: COURSE_SLOTS }, (_, index) => emptyCourse(id, index + 1)),
);

/** How strong one of the child's talents is, 0 without it. */
export function talentOf({ player, tables }: Context, id: SpecialtyId): number {
  return talentEffect(tables.specialty_train, talentState.of(player), id);
}

// ---- points ----

/** What the table of settings says of course points and speed points. */
export function pointRules({ tables }: Context) {
  const { data1: most = 24, data2: secondsForOne = 60 } = tables.config.get(140) ?? {};
  const { data1: forCourse = 8, data2: secondsSaved = 40 } = tables.config.get(141) ?? {};
  const { data1: speedSpent = 2, data2: speedRegained = 0 } = tables.config.get(142) ?? {};
  return { most, secondsForOne, forCourse, secondsSaved, speedSpent, speedRegained };
}

export function recoverCoursePoints(context: Context): void {
  const { player, seconds } = context;
  const { record } = player;
  const { most, secondsForOne } = pointRules(context);
  const due = Math.max(0, Math.floor((seconds + TOLERANCE - record.spe_add_time) / secondsForOne));
  const isFull = record.spe_learn_b + due >= most;
  record.spe_learn_b = Math.min(most, record.spe_learn_b + due);
  record.spe_add_time = isFull ? seconds : record.spe_add_time + due * secondsForOne;
}

/** Only whole points come back; what has begun of the next one isn't lost. */
export function recoverSpeedPoints(context: Context): void {
  const { player, seconds } = context;
  const { record } = player;
  const { speedRegained } = pointRules(context);
  const regained = Math.max(0, Math.floor((seconds - record.spe_last_time) * speedRegained));
  const isFull = record.spe_learn_t + regained >= SPEED_POINTS_MAX;
  record.spe_learn_t = Math.min(SPEED_POINTS_MAX, record.spe_learn_t + regained);
  record.spe_last_time = isFull ? seconds : record.spe_last_time + Math.floor(regained / (speedRegained || 1));
}

eachLogin(recoverCoursePoints);
eachLogin(recoverSpeedPoints);

// ---- courses ----

export const isTraining = ({ player }: Context): boolean => player.record.spe_learn_time > 0;

export function isTrainingOver({ player, seconds, tables }: Context): boolean {
  const { spe_learn_time, spe_learn_sub } = player.record;
  const courses = courseState.of(player);
  const needed = trainingSeconds(tables.specialty_train, talentState.of(player), courses) - savedSeconds(courses);
  return seconds + TOLERANCE - spe_learn_time + spe_learn_sub >= needed;
}

/** Seconds that these friends save, or undefined when one of them can't help. */
export function helpFrom({ player, players }: Context, fid: string): number | undefined {
  const ids = readHelpers(fid);
  if (ids.length > MOST_HELPERS || new Set(ids).size < ids.length) return undefined;
  const stages = ids.map((id) => (friendOf(player, id) ? players.byId(id)?.record.stage : undefined));
  const areThere = stages.every((stage) => stage !== undefined);
  return areThere ? stages.reduce((sum, stage) => sum + helpOf(stage), 0) : undefined;
}

/** The child has learned what was arranged, and the places are free for the next courses. */
export function endTraining(context: Context): void {
  const { player, tables } = context;
  const { record } = player;
  const talents = talentState.of(player);
  const courses = courseState.of(player);
  for (const { sid, newExp } of gainsOf(tables.specialty_train, talents, courses, record.stage)) {
    const learned = { sid, lv: levelAt(tables.specialty_train, sid, newExp)?.lv ?? 0, exp: newExp };
    const known = talents.find((talent) => talent.sid === sid);
    if (known) Object.assign(known, learned);
    else talents.push(learned);
    context.push('onSpeData', learned);
  }
  for (const course of courses.filter(isArranged)) Object.assign(course, emptyCourse(course.uid, course.pos));
  Object.assign(record, { spe_learn_time: 0, spe_learn_sub: 0 });
}
