import { CashTask } from '#protocol/enums/CashTask';
import { type Handler, isCount, refuse } from '../../handler';
import { isCashTime, tellCashStep } from '../../state/cash';
import { ADULT, countedUntil, MINOR, UNKNOWN_AGE } from '../../state/playTime';
import { birthdayOf } from '../../text/identityNumber';

const ADULT_YEARS = 18;

/** Counts what the client reports, but never more than has really passed. */
export const addOnLineTime: Handler<'game.userHandler.addOnLineTime'> = ({ time }, context) => {
  const { player, seconds } = context;
  if (!isCount(time)) return refuse();
  const passed = Math.max(0, seconds - countedUntil.of(player));
  player.record.onLineTime += Math.min(time, passed);
  countedUntil.set(player, seconds);
  if (isCashTime(context)) tellCashStep(context, CashTask.Online);
  return { onLineTime: player.record.onLineTime };
};

/** Name and number are only looked at: neither is stored. */
export const checkPlay: Handler<'game.userHandler.checkPlay'> = ({ id, name }, { player, now, dateAt }) => {
  const birthday = typeof name === 'string' && name ? birthdayOf(String(id)) : undefined;
  const today = dateAt(now);
  let canPlay = UNKNOWN_AGE;
  if (birthday && birthday <= today) {
    birthday.setFullYear(birthday.getFullYear() + ADULT_YEARS);
    canPlay = birthday <= today ? ADULT : MINOR;
  }
  player.record.canPlay = canPlay;
  return { canPlay };
};
