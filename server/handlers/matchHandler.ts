import { GIFT_CODE_USED } from '#protocol/ResultCode';
import { giftCodes } from '../economy/giftCodes';
import { give, readRewards } from '../economy/goods';
import { type Handler, type Refusal, refuse } from '../handler';
import type { Player } from '../player/Player';
import { playerState } from '../state/playerState';

const usedCodes = playerState('usedCodes', (): string[] => [], { kept: true });

export const checkExchange: Handler<'match.matchHandler.checkExchange'> = ({ ex_key }, { player }) => {
  const goods = giftFor(player, ex_key);
  return typeof goods === 'string' ? {} : goods;
};

export const exchange: Handler<'match.matchHandler.exchange'> = ({ ex_key }, context) => {
  const goods = giftFor(context.player, ex_key);
  if (typeof goods !== 'string') return goods;
  usedCodes.of(context.player).push(ex_key);
  give(context, readRewards(goods));
  return {};
};

function giftFor(player: Player, code: string): string | Refusal {
  if (!Object.hasOwn(giftCodes, code)) return refuse();
  return usedCodes.of(player).includes(code) ? refuse(GIFT_CODE_USED) : giftCodes[code]!;
}
