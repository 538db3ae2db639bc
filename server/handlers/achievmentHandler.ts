import type { Handler } from '../handler';
import { achievementState } from '../state/achievements';

export const reqAchievmentData: Handler<'game.achievmentHandler.reqAchievmentData'> = (_body, { player }) => ({
  data: achievementState.of(player),
});
