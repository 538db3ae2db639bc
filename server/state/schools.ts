import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import { playerState } from './playerState';

/** The entrance exams the child has sat. */
export const schoolState = playerState('schools', (): SchoolRecord[] => []);
