import { FULL_MONTH } from '#game/module/redpacket/redPacketRules';
import { MIN_WITHDRAW_FEN } from '#protocol/constants';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { RedRecordType } from '#protocol/enums/RedRecordType';
import { ResultCode } from '#protocol/ResultCode';
import type { RedPacketEntry } from '#protocol/routes/redpackHandler';
import { type Context, type Handler, isCount, refuse } from '../handler';
import { eachDay } from '../state/moments';
import { openPacket, redPacketState, sendPacketOnce } from '../state/redPackets';

export const reqRedPackData: Handler<'game.redpackHandler.reqRedPackData'> = (_body, { player }) => {
  const { packets, entries } = redPacketState.of(player);
  return { data: packets, data2: entries };
};

/** Clients ask again and again until they see the packet. */
export const addPack: Handler<'game.redpackHandler.addPack'> = ({ type }, context) => {
  const { player } = context;
  const isDue = type === RedPacketType.Login || (type === RedPacketType.Day30 && player.record.exp >= FULL_MONTH);
  if (!isDue) return refuse();
  sendPacketOnce(context, type);
  return {};
};

export const reqOpenPack: Handler<'game.redpackHandler.reqOpenPack'> = ({ id, type }, context) => {
  const { player } = context;
  const { packets } = redPacketState.of(player);
  // "3" would find the packet of kind 3 and open it as one of no kind.
  const packet = isCount(type) ? packets[type]?.find((one) => one.id === id && one.time) : undefined;
  if (!packet) return refuse(ResultCode.OPEN_PACKET_FAIL);
  // Of kinds that come once, the empty packet stays as a sign.
  const isOnce = type === RedPacketType.Login || type === RedPacketType.Day30;
  if (isOnce) packet.time = 0;
  else packets[type] = packets[type].filter((one) => one !== packet);
  return openPacket(context, type);
};

function record(context: Context, entry: Omit<RedPacketEntry, 'time'>): void {
  const made = { ...entry, time: context.now };
  redPacketState.of(context.player).entries.push(made);
  context.push('onRedRecordData', made);
}

export const reqRedRMB: Handler<'game.redpackHandler.reqRedRMB'> = ({ id }, context) => {
  const { player, tables } = context;
  const row = tables.redpacket.get(id);
  const { entries } = redPacketState.of(player);
  if (!row || entries.filter(({ type, num }) => type === RedRecordType.Exchange && num === id).length >= row.limit)
    return refuse();
  if (player.record.lsf_num < row.redpacket_cost) return refuse(ResultCode.LSF_NOT_ENOUGH);
  player.record.lsf_num -= row.redpacket_cost;
  player.record.red_rmb_num += Math.round(row.rmb_num * 100);
  record(context, { type: RedRecordType.Exchange, num: id });
  const { lsf_num, red_rmb_num } = player.record;
  return { lsf_num, red_rmb_num };
};

eachDay(({ player }) => {
  redPacketState.of(player).withdrawnOn = '';
});

/** There is no wallet behind this server: the balance is paid out on paper, once a day. */
export const reqRMB: Handler<'game.redpackHandler.reqRMB'> = (_body, context) => {
  const state = redPacketState.of(context.player);
  const { red_rmb_num: balance } = context.player.record;
  if (balance < MIN_WITHDRAW_FEN) return refuse(ResultCode.CRASH_FAIL);
  // A clock that is put back brings no day a second time.
  if (state.withdrawnOn >= context.today) return refuse(ResultCode.REQ_TASK_CASH_TIME);
  state.withdrawnOn = context.today;
  context.player.record.red_rmb_num = 0;
  record(context, { type: RedRecordType.Withdrawal, num: balance });
  return { red_rmb_num: 0 };
};
