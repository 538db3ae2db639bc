/*
 * Lists the sums of cash that envelopes can be exchanged for, as a ladder of seven rows for each
 * of two channels. The ladders are not the same: 0.5 exists only for channel 9 and 2 only for
 * channel 1.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    redpacket: RedpacketRow;
  }
}

/** Cash for envelopes. */
export interface RedpacketRow {
  id: number;
  channel: number;
  rmb_num: number;
  /**
   * Follows `rmb_num` at a rate of 10000 for 1, so 0.3 costs 3000 and 20 costs 200000. The rows
   * spell the result out, so a new sum needs its cost worked out by hand.
   */
  redpacket_cost: number;
  limit: number;
}

export default table('redpacket', [
  { id: 1, channel: 9, rmb_num: 0.3, redpacket_cost: 3000, limit: 1 },
  { id: 2, channel: 9, rmb_num: 0.5, redpacket_cost: 5000, limit: 1 },
  { id: 3, channel: 9, rmb_num: 1, redpacket_cost: 10000, limit: 1 },
  { id: 4, channel: 9, rmb_num: 3, redpacket_cost: 30000, limit: 1 },
  { id: 5, channel: 9, rmb_num: 5, redpacket_cost: 50000, limit: 1 },
  { id: 6, channel: 9, rmb_num: 10, redpacket_cost: 100000, limit: 1 },
  { id: 7, channel: 9, rmb_num: 20, redpacket_cost: 200000, limit: 1 },
  { id: 8, channel: 1, rmb_num: 0.3, redpacket_cost: 3000, limit: 1 },
  { id: 9, channel: 1, rmb_num: 1, redpacket_cost: 10000, limit: 1 },
  { id: 10, channel: 1, rmb_num: 2, redpacket_cost: 20000, limit: 1 },
  { id: 11, channel: 1, rmb_num: 3, redpacket_cost: 30000, limit: 1 },
  { id: 12, channel: 1, rmb_num: 5, redpacket_cost: 50000, limit: 1 },
  { id: 13, channel: 1, rmb_num: 10, redpacket_cost: 100000, limit: 1 },
  { id: 14, channel: 1, rmb_num: 20, redpacket_cost: 200000, limit: 1 },
]);
