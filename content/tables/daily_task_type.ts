import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { ItemType } from '#protocol/enums/ItemType';
import { unit } from '../economy/prices';
import { stages } from '../economy/stages';
import numbers from '../numbers/dailyTasks';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    daily_task_type: DailyTaskTypeRow;
  }
}

export interface DailyTaskTypeRow {
  id: number;
  stage_id: number;
  task_type: DailyTaskType;
  /** Number to reach. */
  task_condition: string;
  /** What to do; {0} is the number. */
  desc: string;
  /** Item kind and amount joined by ":"; coins count in seconds of income. */
  reward: string;
}

/** Every kind with its numbers to reach; harder ones pay more. */
const kinds: readonly { type: DailyTaskType; desc: string; targets: readonly number[] }[] = [
  { type: DailyTaskType.PlayerPkTimes, desc: '挑战玩家{0}次', targets: [2, 4, 6] },
  { type: DailyTaskType.GetMoney, desc: '赚到{0}金币', targets: [7_500, 20_000, 60_000] },
  { type: DailyTaskType.StudyRateTime, desc: '请老师陪着学习{0}次', targets: [1, 2, 4] },
  { type: DailyTaskType.CleanCount, desc: '清扫垃圾{0}次', targets: [5, 10, 20] },
  { type: DailyTaskType.TurntableNum, desc: '使用幸运转盘{0}次', targets: [2, 4, 6] },
  { type: DailyTaskType.OutNum, desc: '外出{0}次', targets: [1, 2, 3] },
  { type: DailyTaskType.AdTimes, desc: '观看视频{0}次', targets: [1, 3, 5] },
  { type: DailyTaskType.RecoverEnergy, desc: '快速恢复精力{0}次', targets: [1, 2] },
];

/** Seconds of income for the easiest task of a kind, and how many more each step brings. */
const REWARD = 200;
const REWARD_STEP = 50;

export default table(
  'daily_task_type',
  stages.flatMap(({ id: stage_id }) =>
    kinds.flatMap(({ type, desc, targets }) =>
      targets.map(
        (target, step): DailyTaskTypeRow => ({
          id: numbers.of(`${stage_id} ${DailyTaskType[type]} ${target}`),
          stage_id,
          task_type: type,
          task_condition: String(type === DailyTaskType.GetMoney ? target * unit(stage_id) : target),
          desc,
          reward: `${ItemType.MONEY}:${REWARD + step * REWARD_STEP}`,
        }),
      ),
    ),
  ),
);
