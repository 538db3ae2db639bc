import type { Handler } from '../handler';
import { partnerState } from '../state/partners';

export const reqNpcData: Handler<'game.npcHandler.reqNpcData'> = (_body, { player }) => {
  const { partners, events, lostItems } = partnerState.of(player);
  return { npc: partners, event: events, item: lostItems };
};
