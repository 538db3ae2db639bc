import type { Handler } from '../handler';
import { courseState, talentState } from '../state/talents';

export const reqSpeData: Handler<'game.speHandler.reqSpeData'> = (_body, { player }) => {
  const { energy_num, energy_time, mood_user, mood_user_time } = player.record;
  return {
    data: talentState.of(player),
    data2: courseState.of(player),
    user: { energy_num, energy_time, mood_user, mood_user_time },
  };
};
