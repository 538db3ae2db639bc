import { isEnrolling, meetsConditions } from '#game/module/examination/enrolmentRules';
import { answerSeconds, EXAM_ROUND_COUNT } from '#game/module/examination/examinationRules';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { attrLevel } from '#game/module/home/homeRules';
import { attributeNames } from '#protocol/attributeNames';
import { SECONDS_PER_DAY } from '#protocol/constants';
import type { AttrType } from '#protocol/enums/AttrType';
import { ExamRefusal } from '#protocol/ResultCode';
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

/** The exam that he sits, or whose paper he hasn't handed in: its school, 0 for none, and the second it began. */
const paper = playerState('examPaper', () => ({ school_id: 0, begun: 0 }));

/** So long he can hand in what he has written, however often the line breaks, or begin once more. */
const LONGEST_WAIT = SECONDS_PER_DAY;

/** What keeps the child from sitting a school's exam now. */
export function obstacleToExam(context: Context, id: number): ExamRefusal | undefined {
  const { player, seconds, tables } = context;
  const { stage, exp } = player.record;
  const school = tables.school_type.get(id);
  if (school?.stage_id !== stage) return ExamRefusal.NotHisAge;
  if (admittingSchools(context).includes(id)) return ExamRefusal.HasPassed;
  const { school_id, begun } = paper.of(player);
  // Days pass while he writes: whoever has sat there may try again when the gate is shut already.
  if (school_id === id && seconds - begun < LONGEST_WAIT) return undefined;
  if (!isEnrolling(school, exp, lastDayOfStage(tables.age_type, stage))) return ExamRefusal.GateIsShut;
  return meetsConditions(school, (attribute) => levelOf(context, attribute)) ? undefined : ExamRefusal.KnowsTooLittle;
}

function levelOf({ player, tables }: Context, attribute: AttrType): number {
  const levels = tables.train_type.filter((row) => row.type === attribute);
  return attrLevel(levels, player.record[attributeNames[attribute]!]).lv;
}

/** He sits down. */
export function beginExam({ player, seconds }: Context, id: number): SchoolRecord {
  paper.set(player, { school_id: id, begun: seconds });
  const record = recordOf(schoolState.of(player), id);
  record.num++;
  return record;
}

/**
 * Why the exam he says he has passed doesn't count. Nobody has passed before the last question has had its time, except
 * on the test panel.
 */
export function faultOfPaper(context: Context, id: number): ExamRefusal | undefined {
  const { player, seconds, tables, isTesting } = context;
  const school = tables.school_type.get(id);
  if (school?.stage_id !== player.record.stage) return ExamRefusal.NotHisAge;
  if (admittingSchools(context).includes(id)) return ExamRefusal.HasPassed;
  const { school_id, begun } = paper.of(player);
  if (school_id !== id) return ExamRefusal.NotSat;
  if (seconds - begun >= LONGEST_WAIT) return ExamRefusal.TooLate;
  const isOver = seconds - begun >= EXAM_ROUND_COUNT * answerSeconds(school.type);
  return isOver || isTesting ? undefined : ExamRefusal.TooEarly;
}

/** He is admitted. */
export function passExam({ player }: Context, id: number): SchoolRecord {
  paper.set(player, { school_id: 0, begun: 0 });
  const record = recordOf(schoolState.of(player), id);
  record.pass = 1;
  return record;
}

function recordOf(records: SchoolRecord[], id: number): SchoolRecord {
  const known = records.find(({ school_id }) => school_id === id);
  if (known) return known;
  const record = { school_id: id, num: 0, pass: 0 };
  records.push(record);
  return record;
}
