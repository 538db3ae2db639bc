import type { RedPacket, RedPacketEntry } from '#protocol/routes/redpackHandler';
import { playerState } from './playerState';

/** Red packets by RedPacketType, and what became of the opened ones. */
export const redPacketState = playerState(
  'redPackets',
  () => ({ packets: {} as Record<string, RedPacket[]>, entries: [] as RedPacketEntry[] }),
  { kept: true },
);
