import type { WorkSlot } from '#protocol/routes/workHandler';
import { playerState } from './playerState';

/** The parents' jobs that are no longer locked, and the coins they earned while nobody was there to take them. */
export const workState = playerState('work', () => ({ slots: [] as WorkSlot[], coinsWaiting: 0 }));
