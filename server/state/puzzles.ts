import type { HolidayPuzzles } from '#protocol/routes/activityHandler';
import { playerState } from './playerState';

/** The holiday's puzzles. */
export const puzzleState = playerState('puzzles', (): HolidayPuzzles => ({}), { kept: true });
