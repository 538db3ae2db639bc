import { Singleton } from '#app/base/Singleton';
import { chance } from '#engine';
import { CardController } from '#game/module/card/CardController';
import type { CardRow } from '#game/module/card/cardRules';
import { ownPlayer } from '#session/ownPlayer';
import { drawCards, MAX_HAND_CARDS } from './battleRules';

/** Draws hands from what somebody owns, by the chances of the player's own stage. */
export class BattleCardDealer extends Singleton {
  randomCard(cards: readonly { card_id: number }[], count = MAX_HAND_CARDS): number[] {
    const model = CardController.getInstance().getModel();
    const rows = cards.flatMap<CardRow>(({ card_id }) => model.getCardCfgById(card_id) ?? []);
    return drawCards(rows, count, ownPlayer().getStage(), chance);
  }
}
