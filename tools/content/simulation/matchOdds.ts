import { placeInStage } from '#content/items/events/events';
import { tables } from '#content/tables';
import { drawCards, FEATURE_CARDS, NORMAL_CARDS, shuffledHand } from '#game/module/battle/battleRules';
import { type Decisions, playQuickBattle, type Table } from '#game/module/battle/testing/quickBattle';
import { type CardRow, weakenedAttack } from '#game/module/card/cardRules';
import { CardEffect } from '#protocol/enums/CardEffect';
import { CardKind } from '#protocol/enums/CardKind';
import { Dice } from '#server/world/Dice';

const FREE_CHANGES = 3;

const isFitting =
  ({ theme }: Table) =>
  (card: CardRow) =>
    card.train === theme;

/** Three ways to play with the same cards. */
export const players = {
  /** Plays whatever lies in front. */
  hasty: { playCard: ({ hand }) => hand[0]?.id ?? 0 },
  /** Keeps the first hand that has something to say, and leaves the rest to the game. */
  usual: { wantsOtherHand: (table) => !table.hand.some(isFitting(table)) },
  /** Takes his changes and thinks before each card. */
  thoughtful: {
    wantsOtherHand: (table) => table.hand.filter(isFitting(table)).length < 2,
    playCard: thinkOverCard,
  },
} satisfies Record<string, Decisions>;

function thinkOverCard(table: Table): number {
  const { hand, theme, self, roundsLeft } = table;
  const byAttack = [...hand].sort((a, b) => weakenedAttack(b, theme) - weakenedAttack(a, theme));
  const fitting = byAttack.filter(isFitting(table));
  const doubling = hand.find(({ effect }) => effect === CardEffect.NtxtDoubleAttack);
  if (self.sameAttrTimes === 1 && fitting[0]) return fitting[0].id;
  if (doubling && fitting.length > 0 && roundsLeft > 1) return doubling.id;
  if (fitting.length > 1) return fitting.at(-1)!.id;
  const trick = hand.find(({ effect }) => effect === CardEffect.ReboundAttack || effect === CardEffect.IgnoreAttack);
  return (fitting[0] ?? trick ?? byAttack[0])?.id ?? 0;
}

/** What a child has usually learned when the match of that place in its stage comes: the stage's second cards come late. */
export function cardsOfAge(stage: number, place: number): CardRow[] {
  return tables.card_type.filter((card) => {
    if (card.type !== CardKind.Normal) return false;
    const ofStage = Math.ceil((card.atk - 1) / 4);
    return ofStage < stage || (ofStage === stage && (card.atk % 4 === 3 || place > 3));
  });
}

export interface MatchOdds {
  id: number;
  stage: number;
  against: string;
  hasty: number;
  usual: number;
  thoughtful: number;
  tricks: number;
  rounds: number;
}

/** How many of a hundred matches players win, for each match of the game. */
export function matchOdds(times: number): MatchOdds[] {
  const tricks = tables.card_type.filter(({ type }) => type === CardKind.Feature);
  return tables.event_pk.map((row) => {
    const stage = tables.event_condition.get(row.id)!.stage_id;
    const dice = new Dice();
    dice.seed(row.id);
    const cards = cardsOfAge(stage, placeInStage(row.id));
    let rounds = 0;
    const play = (player: Decisions, owned: readonly CardRow[] = []) => {
      let won = 0;
      for (let i = 0; i < times; i++) {
        const battle = playQuickBattle({
          ...player,
          getCard: (id) => tables.card_type.get(id) ?? null,
          chance: dice.roll,
          theme: Number(row.theme),
          hp: row.npc_hp,
          enemyHand: shuffledHand(row.cards.split(',').map(Number), dice.roll),
          dealHand: () => [
            ...drawCards(cards, NORMAL_CARDS, stage, dice.roll),
            ...drawCards(owned, FEATURE_CARDS, stage, dice.roll),
          ],
          changes: FREE_CHANGES,
        });
        won += Number(battle.hasWon);
        rounds += battle.rounds;
      }
      return Math.round((won * 100) / times);
    };
    return {
      id: row.id,
      stage,
      against: tables.npc_type.get(row.npc_id)!.npc_name,
      hasty: play(players.hasty),
      usual: play(players.usual),
      thoughtful: play(players.thoughtful),
      tricks: play(players.thoughtful, tricks),
      rounds: Math.round((rounds * 10) / times / 4) / 10,
    };
  });
}
