/*
 * Answers the school requests from the school state, which decides about gates, times and passes.
 */
import { type Handler, refuse } from '../handler';
import { beginExam, faultOfPaper, obstacleToExam, passExam, schoolState } from '../state/schools';
import '../state/schoolDays';

export const reqSchoolData: Handler<'game.schoolHandler.reqSchoolData'> = (_body, { player }) => ({
  data: schoolState.of(player),
});

/**
 * The obstacle is looked for first, because `beginExam` already counts the attempt.
 */
export const beginTest: Handler<'game.schoolHandler.beginTest'> = ({ school_id }, context) => {
  const obstacle = obstacleToExam(context, school_id);
  return obstacle ? refuse(obstacle) : { cur_road_blocks: beginExam(context, school_id) };
};

/**
 * Likewise, a faulty paper never reaches `passExam`.
 */
export const endTest: Handler<'game.schoolHandler.endTest'> = ({ school_id }, context) => {
  const fault = faultOfPaper(context, school_id);
  return fault ? refuse(fault) : { cur_road_blocks: passExam(context, school_id) };
};
