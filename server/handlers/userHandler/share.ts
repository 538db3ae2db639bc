import { CardKind } from '#protocol/enums/CardKind';
import { ItemType } from '#protocol/enums/ItemType';
import { ResultCode } from '#protocol/ResultCode';
import { give } from '../../economy/goods';
import { type Handler, refuse } from '../../handler';
import { playerState } from '../../state/playerState';

/** The client asks again until it has an answer. The same wish so soon is the same share. */
const REPEAT_SECONDS = 10;
const DEFAULT_SHARES_A_DAY = 5;

const lastShare = playerState('share', () => ({ card: 0, time: 0 }), { kept: true });

/** A shared recording earns the trick that the player was shown. What he has to learn can't be had this way. */
export const shareReward: Handler<'game.userHandler.shareReward'> = ({ id }, context) => {
  const { player, seconds, tables } = context;
  const { record } = player;
  const last = lastShare.of(player);
  if (last.card === id && Math.abs(seconds - last.time) < REPEAT_SECONDS) return { share_num: record.share_num };
  if (record.share_num >= (tables.config.get(33)?.data1 || DEFAULT_SHARES_A_DAY)) return refuse(ResultCode.TimeLimit);
  if (tables.card_type.get(id)?.type !== CardKind.Feature) return refuse();
  give(context, [{ type: ItemType.FEATURE_CARD, id, num: 1 }]);
  record.share_num++;
  lastShare.set(player, { card: id, time: seconds });
  return { share_num: record.share_num };
};
