import type { Handler } from '../handler';
import { schoolState } from '../state/schools';
import '../state/schoolDays';

export const reqSchoolData: Handler<'game.schoolHandler.reqSchoolData'> = (_body, { player }) => ({
  data: schoolState.of(player),
});
