import type { YearRecord } from '#protocol/routes/sumHandler';
import { playerState } from './playerState';

/** What the finished years of this life came to, by age. */
export const yearState = playerState('years', (): Record<string, YearRecord> => ({}));
