import { CardKind } from '#protocol/enums/CardKind';
import { ResultCode } from '#protocol/ResultCode';
import { type Handler, refuse } from '../handler';
import { cardState, challengeState } from '../state/cards';

export const reqCardData: Handler<'game.cardHandler.reqCardData'> = (_body, { player }) => ({
  data: cardState.of(player),
  battle: { all: Object.fromEntries(challengeState.of(player).entries()) },
});

/** A trick that is used up stays known, with none left. */
export const reqUseCard: Handler<'game.cardHandler.reqUseCard'> = ({ card_id }, { player }) => {
  const card = cardState.of(player).find((owned) => owned.card_id === card_id && owned.type === CardKind.Feature);
  if (!card || card.num < 1) return refuse(ResultCode.NumNotEnough);
  card.num--;
  return { cur_road_blocks: { ...card } };
};
