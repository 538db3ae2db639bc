import { tables } from '#content/tables';
import { drawWeighted, FEATURE_CARDS, NORMAL_CARDS, weightsIn } from '#game/module/battle/battleRules';
import { type Decisions, playQuickBattle, type QuickBattle, type Table } from '#game/module/battle/testing/quickBattle';
import { type CardRow, weakenedAttack } from '#game/module/card/cardRules';
import { CardEffect } from '#protocol/enums/CardEffect';
import { CardKind } from '#protocol/enums/CardKind';

const FREE_CHANGES = 3;

const fitting = (cards: readonly CardRow[], { theme }: Table): CardRow[] =>
  cards.filter((card) => card.train === theme);

/** Plays whatever lies in front. */
const hasty: Decisions = { playCard: ({ hand }) => hand[0]?.id ?? 0 };

/** Keeps the first hand that has something to say, and leaves the rest to the game. */
const usual: Decisions = { wantsOtherHand: (table) => fitting(table.hand, table).length === 0 };

/** Takes his changes as long as the cards that he owns promise more, and thinks before each card. */
const thoughtful = (cards: readonly CardRow[]): Decisions => ({
  wantsOtherHand: (table) => fitting(table.hand, table).length < Math.min(2, fitting(cards, table).length),
  playCard: thinkOverCard,
});

function thinkOverCard(table: Table): number {
  const { hand, theme, self, roundsLeft } = table;
  const byAttack = [...hand].sort((a, b) => weakenedAttack(b, theme) - weakenedAttack(a, theme));
  const onTheme = fitting(byAttack, table);
  const doubling = hand.find(({ effect }) => effect === CardEffect.NtxtDoubleAttack);
  if (self.sameAttrTimes === 1 && onTheme[0]) return onTheme[0].id;
  if (doubling && onTheme.length > 0 && roundsLeft > 1) return doubling.id;
  if (onTheme.length > 1) return onTheme.at(-1)!.id;
  const trick = hand.find(({ effect }) => effect === CardEffect.ReboundAttack || effect === CardEffect.IgnoreAttack);
  return (onTheme[0] ?? trick ?? byAttack[0])?.id ?? 0;
}

export interface Odds {
  hasty: number;
  usual: number;
  thoughtful: number;
  /** Who thinks and has every trick. */
  tricks: number;
  /** How long a battle is. */
  rounds: number;
}

interface Opponent extends Pick<QuickBattle, 'hp' | 'enemyHp' | 'theme'> {
  enemyHand: readonly number[];
}

/** How many of a hundred battles a child of that stage wins with those cards. `meet` names the opponent of each. */
export function oddsWith(
  cards: readonly CardRow[],
  stage: number,
  times: number,
  chance: () => number,
  meet: () => Opponent,
): Odds {
  const allTricks = tables.card_type.filter(({ type }) => type === CardKind.Feature);
  const own = weightsIn(stage, cards);
  let rounds = 0;
  const play = (player: Decisions, owned: readonly CardRow[] = []) => {
    const tricks = weightsIn(stage, owned);
    let won = 0;
    for (let i = 0; i < times; i++) {
      const battle = playQuickBattle({
        ...player,
        ...meet(),
        getCard: (id) => tables.card_type.get(id) ?? null,
        chance,
        dealHand: () => [...drawWeighted(own, NORMAL_CARDS, chance), ...drawWeighted(tricks, FEATURE_CARDS, chance)],
        changes: FREE_CHANGES,
      });
      won += Number(battle.hasWon);
      rounds += battle.rounds;
    }
    return Math.round((won * 100) / times);
  };
  const odds = {
    hasty: play(hasty),
    usual: play(usual),
    thoughtful: play(thoughtful(cards)),
    tricks: play(thoughtful(cards), allTricks),
  };
  return { ...odds, rounds: Math.round((rounds * 10) / times / 4) / 10 };
}
