import type { DailyTaskRecord } from '#protocol/routes/taskHandler';
import { playerState } from './playerState';

/** Today's tasks. */
export const dailyTaskState = playerState('dailyTasks', (): DailyTaskRecord[] => []);
