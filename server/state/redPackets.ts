import { FULL_MONTH } from '#game/module/redpacket/redPacketRules';
import { ItemType } from '#protocol/enums/ItemType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { RedPacket, RedPacketEntry } from '#protocol/routes/redpackHandler';
import type { Context } from '../handler';
import { afterRequest } from './moments';
import { playerState } from './playerState';

/** Packets by their kind, what became of the envelopes, and up to which of the child's days packets have come. */
export const redPacketState = playerState(
  'redPackets',
  () => ({
    packets: {} as Record<string, RedPacket[]>,
    entries: [] as RedPacketEntry[],
    /** Unknown until the first look at the child. */
    day: undefined as number | undefined,
    lastId: 0,
    withdrawnOn: '',
  }),
  { kept: true },
);

/** The family sends no more packets of a kind while so many lie unopened. */
const MOST_OF_FAMILY = 5;

/** Guests don't know of each other: each of them brings a packet. */
export function sendPacket(context: Context, type: RedPacketType, face = ''): void {
  const state = redPacketState.of(context.player);
  state.packets[type] ??= [];
  const packets = state.packets[type];
  if (type !== RedPacketType.Invite && packets.filter(({ time }) => time).length >= MOST_OF_FAMILY) return;
  const packet = { id: ++state.lastId, type, time: context.now, face };
  packets.push(packet);
  context.push('onRedPackData', packet);
}

/** Some packets come once, whatever becomes of them. */
export function sendPacketOnce(context: Context, type: RedPacketType): void {
  if (!redPacketState.of(context.player).packets[type]) sendPacket(context, type);
}

/** After the first month and each year the family sends a packet, and every few weeks there is a visit to make. */
afterRequest((context) => {
  const { player, tables } = context;
  const state = redPacketState.of(player);
  const { exp } = player.record;
  const { day = exp } = state;
  state.day = exp;
  if (exp <= day) return;
  const { data1: visits = 0, data2: years = 0 } = tables.config.get(144) ?? {};
  const hasPassed = (interval: number) => Math.floor(exp / interval) > Math.floor(day / interval);
  if (day < FULL_MONTH && exp >= FULL_MONTH) sendPacketOnce(context, RedPacketType.Day30);
  if (hasPassed(years)) sendPacket(context, RedPacketType.Group);
  if (hasPassed(visits)) sendPacket(context, RedPacketType.RedDay);
});

/** Envelopes in a packet of the family, by the stage of life. */
const ENVELOPES = [200, 350, 500, 1200, 2000, 3500, 5000, 6000];

/** Hands out what a packet holds. The reply has to tell it. */
export function openPacket({ player: { record } }: Context, type: RedPacketType): { type: ItemType; num: number } {
  const isOfFamily = type === RedPacketType.RedDay || type === RedPacketType.Group;
  const num = ENVELOPES[record.stage - 1]! * (isOfFamily ? 1 : 0.5);
  record.lsf_num += num;
  return { type: ItemType.LSF, num };
}
