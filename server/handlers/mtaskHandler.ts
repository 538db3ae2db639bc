import { raised } from '#game/module/specialty/talentRules';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import { give } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { mainTasksOf, rewardedTaskState } from '../state/mainTasks';
import { talentOf } from '../state/talents';

export const reqMtaskData: Handler<'game.mtaskHandler.reqMtaskData'> = (_body, context) => ({
  data: Object.fromEntries(mainTasksOf(context).map((task) => [task.task_id, task])),
});

export const reqGetReward: Handler<'game.mtaskHandler.reqGetReward'> = ({ task_id }, context) => {
  const task = mainTasksOf(context).find((one) => one.task_id === task_id);
  const row = context.tables.mainline_task.get(task_id);
  if (!row || task?.received !== TaskState.Available) return refuse();
  rewardedTaskState.of(context.player).push(task_id);
  const bonus = talentOf(context, SpecialtyId.MainTaskMoney);
  give(
    context,
    readRewards(row.reward).map((reward) => ({ ...reward, num: raised(reward.num, bonus) })),
  );
  return { cur_road_blocks: { ...task, received: TaskState.Received } };
};
