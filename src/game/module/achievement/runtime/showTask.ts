import { GameUtil } from '#app/common/GameUtil';
import type { View } from '#engine';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import type { TaskState } from '#protocol/enums/TaskState';
import type { DailyTaskBoxItemUI } from '#ui/skin/achievement/DailyTaskBoxItemUI';
import { showClaim } from './claimLook';

export interface Task {
  readonly desc: string;
  /** Kind and amount, as "8891:20". Coins are written as seconds of pay. */
  readonly reward: string;
  readonly num: number;
  readonly target: number;
  readonly state: TaskState;
}

/** Fills the row of a task. */
export function showTask(row: View<typeof DailyTaskBoxItemUI>, { desc, reward, num, target, state }: Task): void {
  const { type, value, skin } = GameUtil.getSplitRewardType(reward);
  const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
  row.labDesc.text = desc;
  row.imgType.skin = skin;
  row.labRewardNum.text = `+${GameUtil.convertNum(type === ItemType.MONEY ? value * perSecond : value)}`;
  const done = Math.min(num, target);
  row.imgValue.value = done / target;
  row.imgValue.text = `${GameUtil.convertNum(done)}/${GameUtil.convertNum(target)}`;
  showClaim(row, state);
}
