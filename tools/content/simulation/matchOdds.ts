/*
 * Sets up both sides of every match and leaves the playing to `oddsWith`. The player's cards
 * follow from the day of the match, the opponent's from its row in `event_pk`.
 */
import { usualCards } from '#content/items/cards/usualCards';
import { dayOf, matches } from '#content/items/events/events';
import { tables } from '#content/tables';
import { shuffledHand } from '#game/module/battle/battleRules';
import { Dice } from '#server/world/Dice';
import { type Odds, oddsWith } from './cardPlayers';

export interface MatchOdds extends Odds {
  id: number;
  against: string;
}

/** How often players win each match of the game with the cards that they usually have by then. */
export const matchOdds = (times: number): MatchOdds[] =>
  matches.map((match) => {
    const { id, stage, against, about } = match;
    const { npc_hp, cards } = tables.event_pk.get(id)!;
    const dice = new Dice();
    // Each match has dice of its own, seeded with its id, so its odds don't hang on the matches
    // before it.
    dice.seed(id);
    const own = usualCards(dayOf(match)).map((card) => tables.card_type.get(card.id)!);
    const theirs = cards.split(',').map(Number);
    // A function, so that each call deals the enemy another hand from the same dice.
    const meet = () => ({ hp: npc_hp, theme: about, enemyHand: shuffledHand(theirs, dice.roll) });
    return { id, against, ...oddsWith(own, stage, times, dice.roll, meet) };
  });
