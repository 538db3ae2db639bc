import type { Handler } from '../handler';
import { redPacketState } from '../state/redPackets';

export const reqRedPackData: Handler<'game.redpackHandler.reqRedPackData'> = (_body, { player }) => {
  const { packets, entries } = redPacketState.of(player);
  return { data: packets, data2: entries };
};
