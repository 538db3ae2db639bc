import type { Tables } from '#content/table';
import { type CardRow, cardChance, weakenedAttack } from '#game/module/card/cardRules';
import { ATTRIBUTES } from '#protocol/attributeNames';
import { AttackTarget } from '#protocol/enums/AttackTarget';
import { AttrType } from '#protocol/enums/AttrType';
import { CardEffect } from '#protocol/enums/CardEffect';
import { RoundResult } from '#protocol/enums/RoundResult';

export const BATTLE_ROUNDS = 5;
export const MAX_HAND_CARDS = 7;
/** How many of the hand are abilities and how many are tricks. */
export const NORMAL_CARDS = 5;
export const FEATURE_CARDS = 2;

/** Fills hands that are short of cards, and stands for having nothing to say. */
export const BLANK_CARD_ID = 42;
export const CARD_IGNORE_ATTACK = 1;
export const CARD_REBOUND_ATTACK = 2;
export const CARD_DOUBLE_ATTACK = 3;
export const CARD_CHANGE_ATTR = 93;

/** So many cards of the theme in a row make the next blow a double one. */
export const STREAK = 2;

// ---- dealing ----

interface Weighted {
  id: number;
  weight: number;
}

/** Draws cards by their chances in that stage of life, each at most once. Blanks fill what is missing. */
export const drawCards = (cards: readonly CardRow[], count: number, stage: number, chance: () => number): number[] =>
  drawWeighted(weightsIn(stage, cards), count, chance);

export const weightsIn = (stage: number, cards: readonly CardRow[]): Weighted[] =>
  cards.map((card) => ({ id: card.id, weight: cardChance(card, stage) }));

export function drawWeighted(cards: readonly Weighted[], count: number, chance: () => number): number[] {
  const wanted = Math.min(count, MAX_HAND_CARDS);
  const left = [...cards];
  const drawn: number[] = [];
  for (let i = 0; i < wanted; i++) {
    let point = Math.floor(chance() * left.reduce((sum, { weight }) => sum + weight, 0));
    const place = left.findIndex(({ weight }) => {
      point -= weight;
      return point < 0;
    });
    const [card] = place < 0 ? [] : left.splice(place, 1);
    drawn.push(card?.id ?? BLANK_CARD_ID);
  }
  return drawn;
}

/** The other parent's cards in an order of chance, no more than a hand holds. */
export function shuffledHand(cards: readonly number[], chance: () => number): number[] {
  const left = [...cards];
  const hand: number[] = [];
  while (left.length > 0 && hand.length < MAX_HAND_CARDS) hand.push(...takeAny(left, chance));
  return hand;
}

/** Takes one of the list out of it. */
export function takeAny<Item>(list: Item[], chance: () => number): Item[] {
  return list.splice(Math.floor(chance() * list.length), 1);
}

// ---- a round ----

export const isOnTheme = (card: CardRow | null, theme: AttrType): boolean =>
  card !== null && card.train !== AttrType.None && card.train === theme;

/** Cards of the theme in a row, after one more card. A streak that was long enough has had its chance. */
export function nextStreak(streak: number, card: CardRow | null, theme: AttrType): number {
  if (!isOnTheme(card, theme)) return 0;
  return (streak >= STREAK ? 0 : streak) + 1;
}

/** What decided a round. */
export enum RoundReason {
  /** Both speak of the theme, or neither does: the higher attack counts. */
  Attack,
  /** Only one of them speaks of the theme. */
  Theme,
  /** The player's trick did something else than attack. */
  Trick,
  /** Somebody could think of nothing to say. */
  Speechless,
}

export interface Ruling {
  result: RoundResult;
  attacker: AttackTarget;
  attacked: AttackTarget;
  reason: RoundReason;
}

const { Self, Enemy, None } = AttackTarget;

const wins = (reason: RoundReason): Ruling => ({ result: RoundResult.Win, attacker: Self, attacked: Enemy, reason });
const loses = (reason: RoundReason): Ruling => ({ result: RoundResult.Lose, attacker: Enemy, attacked: Self, reason });
const draw = (reason: RoundReason): Ruling => ({ result: RoundResult.Draw, attacker: None, attacked: None, reason });

/** Who strikes whom. The other side's cards only attack, whatever they are. */
export function judgeRound(
  own: CardRow | null,
  enemy: CardRow | null,
  theme: AttrType,
  ownAttack: number,
  enemyAttack: number,
): Ruling {
  if (!own || !enemy) return draw(RoundReason.Speechless);
  switch (own.effect) {
    case CardEffect.Attack:
      return judgeAttack(isOnTheme(own, theme), isOnTheme(enemy, theme), ownAttack, enemyAttack);
    case CardEffect.IgnoreAttack:
      return draw(RoundReason.Trick);
    case CardEffect.ReboundAttack:
      return { ...loses(RoundReason.Trick), attacked: Enemy };
    case CardEffect.ChangeAttr:
    case CardEffect.NtxtDoubleAttack:
      return loses(RoundReason.Trick);
    default:
      return enemyAttack > 0 ? loses(RoundReason.Speechless) : draw(RoundReason.Speechless);
  }
}

function judgeAttack(isOwnOnTheme: boolean, isEnemyOnTheme: boolean, ownAttack: number, enemyAttack: number): Ruling {
  if (isOwnOnTheme !== isEnemyOnTheme) return isOwnOnTheme ? wins(RoundReason.Theme) : loses(RoundReason.Theme);
  if (ownAttack === enemyAttack) return draw(RoundReason.Attack);
  return ownAttack > enemyAttack ? wins(RoundReason.Attack) : loses(RoundReason.Attack);
}

// ---- automatic play ----

/** The card that automatic play would choose from a hand. */
export function chooseCard(hand: readonly CardRow[], theme: AttrType, streak: number): number {
  const has = (id: number) => hand.some((card) => card.id === id);
  if (has(CARD_IGNORE_ATTACK)) return CARD_IGNORE_ATTACK;
  if (has(CARD_REBOUND_ATTACK)) return CARD_REBOUND_ATTACK;
  if (has(CARD_DOUBLE_ATTACK) && !has(CARD_CHANGE_ATTR)) return CARD_DOUBLE_ATTACK;
  const fitting = hand.filter((card) => isOnTheme(card, theme)).sort((a, b) => a.atk - b.atk);
  // The strongest is worth most where it strikes twice.
  const best = streak === STREAK - 1 ? fitting.at(-1) : fitting[0];
  if (best) return best.id;
  if (has(CARD_CHANGE_ATTR)) return CARD_CHANGE_ATTR;
  return strongest(hand, theme)?.id ?? BLANK_CARD_ID;
}

function strongest(hand: readonly CardRow[], theme: AttrType): CardRow | undefined {
  const attack = (card: CardRow) => weakenedAttack(card, theme);
  return hand.reduce<CardRow | undefined>(
    (best, card) => (best && attack(best) >= attack(card) ? best : card),
    undefined,
  );
}

/** The theme that most cards of the hand suit. */
export function chooseTheme(hand: readonly CardRow[]): AttrType {
  const fitting = (theme: AttrType) => hand.filter((card) => card.train === theme).length;
  return ATTRIBUTES.reduce((best, theme) => (fitting(theme) > fitting(best) ? theme : best));
}

// ---- what a match brings ----

type MatchRow = Tables['event_pk'];

/** The attributes that grow with a match that was won, `times` as much as the row says. */
export function matchGains(row: MatchRow, times: number): { attribute: AttrType; points: number }[] {
  const gains = [row.morality_exp, row.wisdom_exp, row.physical_exp, row.taste_exp, row.labour_exp];
  return ATTRIBUTES.map((attribute, i) => ({ attribute, points: gains[i]! * times })).filter(
    ({ points }) => points > 0,
  );
}
