import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { ResultCode } from '#protocol/ResultCode';
import { pay } from '../../economy/goods';
import { type Context, type Handler, refuse } from '../../handler';
import { countDailyTask } from '../../state/dailyTasks';
import { letGarbageFall, rewardSweeping } from '../../state/garbage';
import { lastsAtMost } from '../../state/moments';
import { takeFinds, trashFindState } from '../../state/trashFinds';

/** The client shows one new piece for an answer, so there is one at most. */
export const reqAddGarbage: Handler<'game.userHandler.reqAddGarbage'> = (_body, context) => {
  letGarbageFall(context, 1);
  const { garbage_num, mood_user_laji } = context.player.record;
  return { garbage_num, mood_user_laji };
};

export const reqCleanGarbage: Handler<'game.userHandler.reqCleanGarbage'> = ({ id }, context) => {
  const { record } = context.player;
  if (context.tables.clean_type.get(id)?.stage_id !== record.stage) return refuse(ResultCode.CfgNotFound);
  if (record.garbage_num <= 0) return refuse(ResultCode.GarbageNotFound);
  record.garbage_num--;
  countDailyTask(context, DailyTaskType.CleanCount);
  rewardSweeping(context, id);
  const { garbage_num, garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao } = record;
  return { garbage_num, garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao };
};

/** After an advertisement the last find is the player's at once. */
export const reqGarbageReward: Handler<'game.userHandler.reqGarbageReward'> = (_body, context) => {
  const last = trashFindState.of(context.player).at(-1);
  if (!last) return refuse();
  takeFinds(context, [last]);
  return {};
};

const robotSeconds = ({ tables }: Context): number => (tables.config.get(38)?.data1 || 30) * 60;
lastsAtMost('auto_clean', robotSeconds);

/** The client sweeps by itself until then. A second request while it does buys nothing and costs nothing. */
export const beginAutoGarbage: Handler<'game.userHandler.beginAutoGarbage'> = ({ type }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  if (record.auto_clean > seconds) return refuse();
  const price = tables.config.get(97)?.data2 ?? 0;
  if (type === PaidWith.Flowers && !pay(context, ItemType.FLOWER, price)) return refuse();
  record.auto_clean = seconds + robotSeconds(context);
  return { auto_clean: record.auto_clean, flower: record.flower };
};
