import type { Handler } from '../handler';
import { cardState, challengeState } from '../state/cards';

export const reqCardData: Handler<'game.cardHandler.reqCardData'> = (_body, { player }) => ({
  data: cardState.of(player),
  battle: { all: Object.fromEntries(challengeState.of(player).entries()) },
});
