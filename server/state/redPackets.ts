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

/** Unopened packets of a kind; a family doesn't send more until some are opened. */
const MOST = 5;

export function sendPacket(context: Context, type: RedPacketType, face = ''): void {
  const state = redPacketState.of(context.player);
  state.packets[type] ??= [];
  const packets = state.packets[type];
  if (packets.filter(({ time }) => time).length >= MOST) return;
  const packet = { id: ++state.lastId, type, time: context.now, face };
  packets.push(packet);
  context.push('onRedPackData', packet);
}

/** Each year the family sends a packet, and every few weeks there is a visit to make. */
afterRequest((context) => {
  const { player, tables } = context;
  const state = redPacketState.of(player);
  const { exp } = player.record;
  const { day = exp } = state;
  state.day = exp;
  if (exp <= day) return;
  const { data1: visits = 0, data2: years = 0 } = tables.config.get(144) ?? {};
  const hasPassed = (interval: number) => Math.floor(exp / interval) > Math.floor(day / interval);
  if (hasPassed(years)) sendPacket(context, RedPacketType.Group);
  if (hasPassed(visits)) sendPacket(context, RedPacketType.RedDay);
});

/** Envelopes in the packet of a visit, by the stage of life. */
const ENVELOPES = [200, 350, 500, 1200, 2000, 3500, 5000, 6000];

export function contentOf({ player }: Context, type: RedPacketType): { type: ItemType; num: number } {
  const envelopes = ENVELOPES[player.record.stage - 1];
  if (type === RedPacketType.Group) return { type: ItemType.FLOWER, num: 30 };
  const share = type === RedPacketType.RedDay ? 1 : 0.5;
  return { type: ItemType.LSF, num: envelopes * share };
}
