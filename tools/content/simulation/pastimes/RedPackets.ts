/*
 * Opens one packet for each call, and when none is closed, exchanges what he has collected for the
 * first offer that he can pay. The limits of the offers are counted from the entries of the state.
 */
import { tables } from '#content/tables';
import { RedRecordType } from '#protocol/enums/RedRecordType';
import { redPacketState } from '#server/state/redPackets';
import type { Circumstances, Pastime } from './Pastime';

/** Of all hosts but one. */
const CHANNEL = 9;
const SECONDS = 5;

/** Packets of the family and of visits, and the envelopes that become pocket money on paper. */
export class RedPackets implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client } = this.world;
    const { packets, entries } = client.stateOf(redPacketState);
    // The packets lie in groups, which are joined to one list. One whose `time` is 0 is passed
    // over.
    const closed = Object.values(packets)
      .flat()
      .find(({ time }) => time);
    if (closed) {
      client.ask('game.redpackHandler.reqOpenPack', { id: closed.id, type: closed.type, channel: CHANNEL });
      return SECONDS;
    }
    // For an exchange `num` holds the id of the offer, so this counts how often he has had it.
    const times = (id: number) =>
      entries.filter(({ type, num }) => type === RedRecordType.Exchange && num === id).length;
    const payable = tables.redpacket.find(
      ({ id, channel, limit, redpacket_cost }) =>
        channel === CHANNEL && redpacket_cost <= client.record.lsf_num && times(id) < limit,
    );
    if (!payable) return 0;
    client.ask('game.redpackHandler.reqRedRMB', { id: payable.id });
    return SECONDS;
  }
}
