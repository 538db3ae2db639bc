/*
 * Lists a player's life tasks and pays out finished ones. The state of a task is worked out by
 * `lifeTasksOf`, while the ids already paid are kept per player, which is what makes a second
 * claim fail.
 */
import { PASS_WAY } from '#game/module/life/lifeRules';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import { give, withIncome } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { lifeTasksOf, rewardedLifeTaskState, tellAllLifeTasks } from '../state/lifeTasks';

export const reqStaskData: Handler<'game.staskHandler.reqStaskData'> = (_body, context) => ({
  data: tellAllLifeTasks(context),
});

/** `double` is 1, or what the task offers for a short film. */
export const reqGetReward: Handler<'game.staskHandler.reqGetReward'> = ({ task_id, double }, context) => {
  const { player, tables } = context;
  const row = tables.grow_task.get(task_id);
  const task = lifeTasksOf(context).find(({ stask_id }) => stask_id === task_id);
  // An id that is unknown or not in the player's list leaves `task` undefined and is refused here
  // as well.
  if (!row || task?.received !== TaskState.Available) return refuse();
  if (double !== 1 && double !== row.double) return refuse();
  if (row.way === PASS_WAY && !player.record.pass_check) return refuse();
  // Noted only after all checks, so a refusal leaves no trace.
  rewardedLifeTaskState.of(player).push(task_id);
  const rewards = withIncome(context, readRewards(row.reward));
  give(
    context,
    rewards.map((reward) => ({ ...reward, num: reward.num * double })),
  );
  // `task` was read before the payment and still says available, hence the copy.
  return { cur_road_blocks: { ...task, received: TaskState.Received } };
};
