import type { Tables } from '#content/table';
import { moodState } from '#game/module/home/homeRules';
import { type StudyPace, studiedSeconds } from '#game/module/home/studyRules';
import { reduced, studyTimeTalents } from '#game/module/specialty/talentRules';
import { attributeNames } from '#protocol/attributeNames';
import { cutToHundredths } from '#protocol/cutToHundredths';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { MoodState } from '#protocol/enums/MoodState';
import { addAttribute } from '../economy/goods';
import type { Context } from '../handler';
import { tellStudied } from './achievements';
import { countDailyTask } from './dailyTasks';
import { eachRequest } from './moments';
import { keepsakeRateOf } from './partners';
import { playerState } from './playerState';
import { findHolidayPiece } from './puzzles';
import { buildOf } from './room';
import { talentOf } from './talents';
import { payWork } from './work';
import { countForYear } from './years';

type StudyItem = Tables['decorate_train_type'];

/*
 * A study in the record: `learn_id` is the thing the child studies with, `learn_exp` the points still to be learned,
 * `learn_time` the millisecond up to which they are counted. The points move into the attribute as time passes, so each
 * of them counts once, however often somebody asks and however long nobody is connected.
 */

/** What the child has learned with last, or 0 while he learns. */
export const lastStudyState = playerState('lastStudy', () => 0);

export function studyItemOf({ tables }: Context, buildId: number): StudyItem | undefined {
  return tables.decorate_train_type.find((row) => row.build_id === buildId);
}

/** The child begins with a study item, whose price in energy has been paid. */
export function beginStudy(context: Context, item: StudyItem): void {
  const { player, now } = context;
  Object.assign(player.record, { learn_id: item.build_id, learn_exp: item.add_exp, learn_time: now });
  lastStudyState.set(player, 0);
  if (isTaught(context)) countDailyTask(context, DailyTaskType.StudyRateTime);
}

export function isTaught({ player, seconds }: Context): boolean {
  return player.record.learn_buff > seconds;
}

/** A teacher comes for so many seconds. */
export function hireTeacher(context: Context, duration: number): void {
  const { player, seconds } = context;
  const { record } = player;
  if (record.learn_exp > 0 && !isTaught(context)) countDailyTask(context, DailyTaskType.StudyRateTime);
  record.learn_buff = seconds + duration;
}

/** Learns what there was time for since the last look. */
function studyOn(context: Context): void {
  const { player, now } = context;
  const { record } = player;
  if (!(record.learn_exp > 0)) return;
  const item = studyItemOf(context, record.learn_id);
  if (!item) {
    // Nobody can go on or end a study with something that is no longer in the tables.
    forgetStudy(context);
    return;
  }
  const points = pointsSince(context, item);
  record.learn_time = now;
  learn(context, item, points);
}

/** What there was time for since the last look. */
function pointsSince(context: Context, item: StudyItem): number {
  const { player, now } = context;
  const studied = studiedSeconds(player.record.learn_time || now, now, paceOf(context, item));
  return studied * pointsPerSecond(context, item);
}

/** What the child learns with at this moment, 0 for nothing, however long his family hasn't been here. */
export function learnsWith(context: Context): number {
  const { learn_id, learn_exp } = context.player.record;
  const item = studyItemOf(context, learn_id);
  return item && pointsSince(context, item) < learn_exp ? learn_id : 0;
}

eachRequest(studyOn);

function learn(context: Context, item: StudyItem, points: number): void {
  const { record } = context.player;
  const left = Math.max(0, record.learn_exp - points);
  const attribute = attributeNames[item.train_type];
  // Taken from the rounded rest, the many small gains come to exactly the points of the item.
  if (attribute) addAttribute(context, attribute, cutToHundredths(record.learn_exp) - cutToHundredths(left));
  record.learn_exp = left;
}

function pointsPerSecond(context: Context, item: StudyItem): number {
  const talent = studyTimeTalents[item.train_type];
  return item.add_exp / reduced(item.time, talent ? talentOf(context, talent) : 0);
}

function paceOf(context: Context, item: StudyItem): StudyPace {
  const { player, tables } = context;
  const { learn_buff, learn_debuff, mood_user } = player.record;
  return {
    teacherEnd: learn_buff,
    slowDownEnd: learn_debuff,
    teacher: tables.config.get(4)?.data2 ?? 0,
    slowDown: tables.config.get(8)?.data1 ?? 0,
    partners: keepsakeRateOf(context, item.train_type),
    mood: moodState(mood_user) === MoodState.BAD ? tables.config.get(125)?.data1 || 50 : 100,
  };
}

/**
 * Ends the study when there is nothing left to learn, and says whether there was nothing. The points of the last
 * seconds, up to the given number of them, are added at once.
 */
export function endStudy(context: Context, seconds = 0): boolean {
  const { player } = context;
  const { learn_id, learn_exp } = player.record;
  const item = studyItemOf(context, learn_id);
  if (item && learn_exp > 0) {
    if (learn_exp > seconds * pointsPerSecond(context, item)) return false;
    learn(context, item, learn_exp);
  }
  const build = buildOf(player, learn_id);
  if (build) build.num++;
  tellStudied(context, learn_id);
  countForYear(player, 'learn');
  findHolidayPiece(context);
  lastStudyState.set(player, learn_id);
  forgetStudy(context);
  // What the child has often studied with makes work better paid.
  payWork(context);
  return true;
}

function forgetStudy({ player }: Context): void {
  Object.assign(player.record, { learn_id: 0, learn_exp: 0, learn_time: 0 });
}
