import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { pay } from '../../economy/goods';
import { type Handler, isCount, refuse } from '../../handler';
import { isBusy } from '../../state/busy';
import { countDailyTask } from '../../state/dailyTasks';
import { isRested, recoverEnergy } from '../../state/energy';
import { changeMood } from '../../state/mood';

/**
 * Every study, outing and class wakes the child first, so waking always succeeds. Who is wide awake stays so, and nobody
 * pays for it.
 */
export const sysEnergyState: Handler<'game.userHandler.sysEnergyState'> = ({ state: wanted, type }, context) => {
  const { record } = context.player;
  if (!isCount(wanted, EnergyState.No, EnergyState.QukickRecover)) return refuse();
  if (wanted !== EnergyState.No && isBusy(record)) return refuse();
  recoverEnergy(context);
  const state = isRested(context) ? EnergyState.No : wanted;
  // Whoever missed the answer may ask again while it goes on.
  if (state === EnergyState.QukickRecover && record.energy_state !== state) {
    const price = type === PaidWith.Flowers ? (context.tables.config.get(104)?.data2 ?? 0) : 0;
    if (!pay(context, ItemType.FLOWER, price)) return refuse();
    countDailyTask(context, DailyTaskType.RecoverEnergy);
  }
  record.energy_state = state;
  const { flower, energy_state, energy_time, energy_num } = record;
  return { flower, energy_state, energy_time, energy_num };
};

export const subEnergy: Handler<'game.userHandler.subEnergy'> = ({ num }, context) => {
  const { record } = context.player;
  // A negative number would add energy.
  if (!(typeof num === 'number' && num > 0)) return refuse();
  recoverEnergy(context);
  record.energy_num = Math.max(0, record.energy_num - num);
  return { energy_num: record.energy_num };
};

export const sysMoodUser: Handler<'game.userHandler.sysMoodUser'> = (_body, context) => {
  changeMood(context);
  const { mood_user, mood_user_laji, mood_user_time } = context.player.record;
  return { mood_user, mood_user_laji, mood_user_time };
};
