import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import { playerState } from './playerState';

/** The chain of main tasks by their id. */
export const mainTaskState = playerState('mainTasks', (): Record<string, MainTaskRecord> => ({}));
