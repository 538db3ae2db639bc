import type { NpcData, NpcEventRecord } from '#protocol/routes/npcHandler';
import { playerState } from './playerState';

/** The partners on the map, what was done with them, and their lost things by id. */
export const partnerState = playerState('partners', () => ({
  partners: [] as NpcData[],
  events: [] as NpcEventRecord[],
  lostItems: {} as Record<string, { get: number; give: number }>,
}));
