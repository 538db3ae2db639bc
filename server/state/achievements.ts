import type { AchievementRecord } from '#protocol/routes/achievmentHandler';
import { playerState } from './playerState';

/** How often the child has studied with each thing, and which rewards were taken. */
export const achievementState = playerState('achievements', (): AchievementRecord[] => []);
