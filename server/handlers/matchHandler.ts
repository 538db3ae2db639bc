import { PushFlag } from '#protocol/enums/PushFlag';
import { GIFT_CODE_USED } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import { giftCodes } from '../economy/giftCodes';
import { give } from '../economy/goods';
import { type Handler, type Refusal, refuse } from '../handler';
import type { Player } from '../player/Player';
import { playerState } from '../state/playerState';

/** Whether the player wants notices. Nobody sends any from here, so the device's token isn't kept. */
const notices = playerState('notices', () => PushFlag.UN_TOKEN, { kept: true });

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

export const checkPush: Handler<'match.matchHandler.checkPush'> = (_body, { player }) => ({ flag: notices.of(player) });

export const addPush: Handler<'match.matchHandler.addPush'> = ({ flag }, { player }) => {
  if (flag !== PushFlag.OPEN_AND_TOKEN && flag !== PushFlag.CLOSE_AND_TOKEN) return refuse();
  notices.set(player, flag);
  return { flag };
};

function giftFor(player: Player, code: string): string | Refusal {
  if (!Object.hasOwn(giftCodes, code)) return refuse();
  return usedCodes.of(player).includes(code) ? refuse(GIFT_CODE_USED) : giftCodes[code]!;
}
