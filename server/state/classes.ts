import { pointsOpen } from '#game/module/cram/cramRules';
import { attributeNames, shortAttributeNames } from '#protocol/attributeNames';
import { cutToHundredths } from '#protocol/cutToHundredths';
import type { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { addAttribute } from '../economy/goods';
import type { Context } from '../handler';
import { eachDay, eachLogin } from './moments';
import { playerState } from './playerState';
import { attributesBefore } from './stageAttributes';
import { talentOf } from './talents';

/*
 * A class in the record: `bk_id` is the course, `bk_begin` the second up to which its points are counted, `bk_left` the
 * seconds that were left of it then. A juice has `bk_buff_left` of its seconds left; while the child sleeps,
 * `bk_debuff_begin` isn't 0 and he learns nothing.
 */

/** The clock of the game may be ahead of the server's by as much. */
const TOLERANCE = 1;

/** Courses that the player wants to be told of today. */
export const reminderState = playerState('courseReminders', (): number[] => []);
eachDay(({ player }) => reminderState.set(player, []));

export const courseOf = ({ player, tables }: Context) => tables.cram_school_course.get(player.record.bk_id);

/** Points that classes may still bring to an attribute in this stage. */
export function pointsOpenFor(context: Context, type: AttrType): number {
  const { player, tables } = context;
  const limit = tables.age_exp.get(player.record.stage - 1);
  return pointsOpen(type, attributesBefore(context), limit, tables.train_type);
}

/** Adds what the child has learned since it was last counted. */
export function attendOn(context: Context): void {
  const { player, seconds } = context;
  const { record } = player;
  attend(context, Math.max(0, Math.min(record.bk_left, seconds - record.bk_begin)));
  if (record.bk_id) record.bk_begin = seconds;
}

function attend(context: Context, seconds: number): void {
  const course = courseOf(context);
  if (!course) return;
  const { record } = context.player;
  if (!record.bk_debuff_begin) learnInClass(context, (course.exp / course.course_time) * seconds);
  record.bk_left -= seconds;
  digest(context, seconds);
}

/** The juice works for so many seconds. */
function digest(context: Context, seconds: number): void {
  const course = courseOf(context);
  const { record } = context.player;
  const worked = Math.min(record.bk_buff_left, seconds);
  if (!course || worked <= 0) return;
  const points = course.drink_exp + talentOf(context, SpecialtyId.CramTime);
  learnInClass(context, (points / course.drink_time) * worked);
  record.bk_buff_left -= worked;
}

function learnInClass(context: Context, points: number): void {
  const type = courseOf(context)!.type;
  const name = shortAttributeNames[type]!;
  const before = attributesBefore(context);
  addAttribute(context, attributeNames[type]!, points);
  before[`${name}_b`] = cutToHundredths(before[`${name}_b`] + points);
}

export function isClassOver(context: Context): boolean {
  attendOn(context);
  return context.player.record.bk_left <= TOLERANCE;
}

/** The juice is finished: what was paid for has worked to its end. False while some is left for a class that goes on. */
export function endJuice(context: Context): boolean {
  attendOn(context);
  const { record } = context.player;
  if (record.bk_buff_left > TOLERANCE && record.bk_left > 0) return false;
  digest(context, record.bk_buff_left);
  Object.assign(record, { bk_buff_begin: 0, bk_buff_left: 0 });
  return true;
}

/** The teacher has said all there was to say, and a juice that was begun does its good afterwards. */
export function endClass(context: Context): void {
  const { player } = context;
  const { record } = player;
  attend(context, record.bk_left);
  digest(context, record.bk_buff_left);
  Object.assign(record, { bk_id: 0, bk_begin: 0, bk_left: 0, bk_buff_begin: 0, bk_buff_left: 0, bk_debuff_begin: 0 });
  context.push('onAttrData', attributesBefore(context));
}

eachLogin((context) => {
  if (context.player.record.bk_id && isClassOver(context)) endClass(context);
});
