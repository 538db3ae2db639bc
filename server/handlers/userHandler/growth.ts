import { changeAt, grownSeconds, lastDayOfStage, robotPrice } from '#game/module/home/growthRules';
import { canHireForAge, daySeconds, MAX_AGE_HIRES } from '#game/module/home/homeRules';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { pay } from '../../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { newLife } from '../../player/newRecord';
import { isBusy } from '../../state/busy';
import { endingState } from '../../state/ending';
import { eventState, keptPhotos } from '../../state/events';
import { takePortraits } from '../../state/greatDays';
import { lastsAtMost } from '../../state/moments';
import { collectedWith, partnerState } from '../../state/partners';
import { forgetLife } from '../../state/playerState';
import { talentOf } from '../../state/talents';
import { sumUpYear } from '../../state/years';

/** The client counts whole seconds. */
const CLOCK_DIFFERENCE_SECONDS = 1;

/**
 * The client asks once it has counted a day down. Its clock may be a little ahead, and it stops for good after three
 * refusals, so a day that isn't over yet is answered with the day that still is.
 */
export const reqAddExp: Handler<'game.userHandler.reqAddExp'> = (_body, context) => {
  const { player, now, seconds } = context;
  const { record } = player;
  if (!record.if_change && !record.stop_work && isDayOver(context)) {
    record.exp++;
    record.add_time = seconds;
    record.if_change = changeAt(context.tables.age_type, record.stage, record.exp);
    // The last day of a stage ends a year, too.
    if (record.exp % DAYS_PER_YEAR === 0) {
      context.push('onSumData', sumUpYear(context));
      takePortraits(context);
    }
  }
  const { if_change, stage, exp, add_time } = record;
  return { if_change, stage, exp, add_time, serverTime: now };
};

/**
 * The year has been looked back on, and its successor begins. Whoever missed the answer asks again and hears how things
 * stand.
 */
export const ageUp: Handler<'game.userHandler.ageUp'> = (_body, { player: { record }, seconds }) => {
  if (record.if_change === GrowthChange.Birthday)
    Object.assign(record, { if_change: GrowthChange.None, add_time: seconds });
  return { if_change: record.if_change, add_time: record.add_time };
};

export const beginExp: Handler<'game.userHandler.beginExp'> = (_body, { player, seconds }) => {
  player.record.add_time = seconds;
  return { add_time: seconds };
};

lastsAtMost('age_buff_time', (context) => MAX_AGE_HIRES * hire(context).seconds);

/** Hires the time robot: free or after an advertisement, or paid with flowers. */
export const addAgeBuff: Handler<'game.userHandler.addAgeBuff'> = ({ type }, context) => {
  const { record } = context.player;
  const { seconds: hireSeconds } = hire(context);
  if (!canHireForAge(record.age_buff_time - context.seconds, hireSeconds)) return refuse();
  if (type === PaidWith.Flowers) {
    if (!pay(context, ItemType.FLOWER, priceOfRobot(context))) return refuse();
    record.age_count++;
  }
  record.age_buff_time = Math.max(context.seconds, record.age_buff_time) + hireSeconds;
  record.age_buff_num++;
  const { flower, age_buff_time, age_buff_num, age_count } = record;
  return { flower, age_buff_time, age_buff_num, age_count };
};

/** The child begins a new life. What belongs to the player stays, and the photos of a life that was lived to its end. */
export const restart: Handler<'game.userHandler.restart'> = (_body, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  const firstDay = tables.config.get(20)?.data1 ?? 731;
  if (record.exp < firstDay || isBusy(record)) return refuse();
  const photos = keptPhotos(context, endingState.of(player).job > 0);
  const collected = collectedWith(player);
  Object.assign(record, newLife(seconds));
  forgetLife(player);
  eventState.set(player, photos);
  partnerState.of(player).events = collected;
  return {};
};

/** Test panel: the child is some days older, but still in the same year of its life. */
export const addExp: Handler<'game.userHandler.addExp'> = ({ num }, context) => {
  const { player, isTesting, tables } = context;
  const { record } = player;
  if (!isTesting || !isCount(num) || record.if_change) return refuse();
  record.exp = Math.min(record.exp + num, lastDayOfStage(tables.age_type, record.stage) - 1);
  return { exp: record.exp };
};

function isDayOver(context: Context): boolean {
  const { player, now, tables } = context;
  const { exp, add_time, age_buff_time } = player.record;
  const day = daySeconds(tables.age_type, Math.floor(exp / DAYS_PER_YEAR));
  const grown = grownSeconds(add_time, now / 1000, { end: age_buff_time, ...hire(context) });
  return grown + CLOCK_DIFFERENCE_SECONDS >= day;
}

/** What one hire of the time robot does: speed in percent, and for how many seconds. */
function hire(context: Context) {
  const { data1: percent = 100, data2: seconds = 0 } = context.tables.config.get(63) ?? {};
  return { percent: percent + talentOf(context, SpecialtyId.AgeSpeed), seconds };
}

function priceOfRobot({ player, tables }: Context): number {
  const { data1: from = 0, data2: more = 0 } = tables.config.get(133) ?? {};
  return robotPrice(player.record.age_count, { base: tables.config.get(103)?.data2 ?? 0, more, from });
}
