import { PASS_WAY } from '#game/module/life/lifeRules';
import { ItemType } from '#protocol/enums/ItemType';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import { give } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { lifeTasksOf, rewardedLifeTaskState, tellAllLifeTasks } from '../state/lifeTasks';
import { workIncome } from '../state/work';

export const reqStaskData: Handler<'game.staskHandler.reqStaskData'> = (_body, context) => ({
  data: tellAllLifeTasks(context),
});

/** `double` is 1, or what the task offers for a short film. */
export const reqGetReward: Handler<'game.staskHandler.reqGetReward'> = ({ task_id, double }, context) => {
  const { player, tables } = context;
  const row = tables.grow_task.get(task_id);
  const task = lifeTasksOf(context).find(({ stask_id }) => stask_id === task_id);
  if (!row || task?.received !== TaskState.Available) return refuse();
  if (double !== 1 && double !== row.double) return refuse();
  if (row.way === PASS_WAY && !player.record.pass_check) return refuse();
  rewardedLifeTaskState.of(player).push(task_id);
  give(
    context,
    readRewards(row.reward).map(({ type, id, num }) => ({
      type,
      id,
      num: double * (type === ItemType.MONEY ? Math.floor(num * workIncome(context)) : num),
    })),
  );
  return { cur_road_blocks: { ...task, received: TaskState.Received } };
};
