import { CramOpenState, courseState, FIRST_STAGE_WITH_CLASSES, isSchoolDay } from '#game/module/cram/cramRules';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import { CramRefusal } from '#protocol/ResultCode';
import { pay } from '../../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { isBusy } from '../../state/busy';
import { attendOn, courseOf, endClass, endJuice, isClassOver, pointsOpenFor } from '../../state/classes';
import { recoverEnergy } from '../../state/energy';

/** Whoever came in time has watched a film since and heard the bell. */
const FILM_MS = 3 * 60_000;

export const beginBackLearn: Handler<'game.userHandler.beginBackLearn'> = ({ id }, context) => {
  const { player, tables, seconds } = context;
  const { record } = player;
  const course = tables.cram_school_course.get(id);
  if (!course) return refuse();
  // Whoever missed the answer may ask again: the class has begun already.
  if (record.bk_id === id) attendOn(context);
  else {
    if (record.stage < FIRST_STAGE_WITH_CLASSES) return refuse(CramRefusal.TooYoung);
    if (isBusy(record)) return refuse(CramRefusal.IsBusy);
    if (!isOpen(context, course)) return refuse(CramRefusal.Closed);
    if (pointsOpenFor(context, course.type) <= 0) return refuse(CramRefusal.KnowsEnough);
    recoverEnergy(context);
    Object.assign(record, { energy_state: EnergyState.No, bk_id: id, bk_begin: seconds, bk_left: course.course_time });
  }
  return { bk_id: id, bk_begin: record.bk_begin, bk_left: record.bk_left };
};

/** For testers every course is open every day. */
function isOpen({ now, dateAt, isTesting }: Context, course: Parameters<typeof courseState>[0]): boolean {
  const isAt = (ms: number) => {
    const date = dateAt(ms);
    return isSchoolDay(date) && courseState(course, date) === CramOpenState.IN_TIME;
  };
  return isTesting || isAt(now) || isAt(now - FILM_MS);
}

/** Whoever missed the answer asks again and hears what he knows now. */
export const endBackLearn: Handler<'game.userHandler.endBackLearn'> = (_body, context) => {
  if (context.player.record.bk_id) {
    if (!isClassOver(context)) return refuse(CramRefusal.ClassGoesOn);
    endClass(context);
  }
  return attributes(context);
};

export const beginBuffBackLearn: Handler<'game.userHandler.beginBuffBackLearn'> = (_body, context) => {
  const { player, seconds } = context;
  const { record } = player;
  const course = courseOf(context);
  if (!course || isClassOver(context)) return refuse(CramRefusal.NoClass);
  if (record.bk_debuff_begin) return refuse(CramRefusal.IsAsleep);
  if (record.bk_buff_begin) return refuse(CramRefusal.HasJuice);
  if (!pay(context, ItemType.FLOWER, course.drink_cost)) return refuse(CramRefusal.NoFlowers);
  Object.assign(record, { bk_buff_begin: seconds, bk_buff_left: course.drink_time });
  const { bk_begin, bk_buff_begin, bk_buff_left, flower } = record;
  return { bk_begin, bk_buff_begin, bk_buff_left, flower };
};

export const endBuffBackLearn: Handler<'game.userHandler.endBuffBackLearn'> = (_body, context) => {
  if (!endJuice(context)) return refuse(CramRefusal.HasJuice);
  const { bk_id, bk_left, bk_buff_begin } = context.player.record;
  return { bk_id, bk_left, bk_buff_begin, ...attributes(context) };
};

/** The game rolls whether he falls asleep. While he drinks juice he can't. */
export const debuffBackLearn: Handler<'game.userHandler.debuffBackLearn'> = ({ type }, context) => {
  const { player, seconds } = context;
  const { record } = player;
  if (!record.bk_id) return refuse(CramRefusal.NoClass);
  if (!isCount(type, 0, 1) || (type === 1 && record.bk_buff_begin)) return refuse();
  attendOn(context);
  record.bk_debuff_begin = type && (record.bk_debuff_begin || seconds);
  const { bk_begin, bk_left, bk_debuff_begin } = record;
  return { bk_begin, bk_left, bk_debuff_begin, ...attributes(context) };
};

function attributes({ player }: Context) {
  const { morality, wisdom, physical, taste, labour } = player.record;
  return { morality, wisdom, physical, taste, labour };
}
