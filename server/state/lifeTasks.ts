import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { playerState } from './playerState';

/** The tasks of each stage of life, from the first to the one under way. */
export const lifeTaskState = playerState('lifeTasks', (): LifeTaskRecord[] => []);
