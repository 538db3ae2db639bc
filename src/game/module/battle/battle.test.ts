import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { type CardRow, weakenedAttack } from '#game/module/card/cardRules';
import { AttrType } from '#protocol/enums/AttrType';
import { RoundResult } from '#protocol/enums/RoundResult';
import {
  BLANK_CARD_ID,
  CARD_CHANGE_ATTR,
  CARD_DOUBLE_ATTACK,
  CARD_IGNORE_ATTACK,
  CARD_REBOUND_ATTACK,
  chooseCard,
  chooseTheme,
  drawCards,
  judgeRound,
  nextStreak,
  shuffledHand,
} from './battleRules';
import { playQuickBattle } from './testing/quickBattle';

const getCard = (id: number): CardRow | null => tables.card_type.get(id) ?? null;
const cards = (...ids: number[]) => ids.map((id) => getCard(id)!);
const { Morality, Wisdom, Physical, Labour } = AttrType;
const { Win, Lose, Draw } = RoundResult;

/** Wisdom with 3, 5 and 7, morality and physique with 3. */
const WISE = 5;
const WISER = 6;
const WISEST = 7;
const GOOD = 4;
const STRONG = 17;
const never = () => 0;

test.each([
  { card: WISER, theme: Wisdom, attack: 5 },
  { card: WISER, theme: Physical, attack: 3 },
  { card: GOOD, theme: Wisdom, attack: 2 },
  { card: GOOD, theme: Physical, attack: 1 },
  { card: CARD_CHANGE_ATTR, theme: Physical, attack: 0 },
])('card $card has an attack of $attack in a battle about $theme', ({ card, theme, attack }) => {
  expect(weakenedAttack(getCard(card)!, theme)).toBe(attack);
});

test('cards are drawn once and by their chances, and blanks fill the hand', () => {
  // 75, 25 and 5 in the first stage, and one that can't come up yet.
  const owned = [4, 5, 6, 7].map((id, i) => ({ ...getCard(id)!, stage_chance: ['75:1', '25:1', '5:1', '0:1'][i]! }));
  const draw = (...chances: number[]) => drawCards(owned, 4, 1, () => chances.shift() ?? 0);
  expect(draw(74.9 / 105)).toEqual([4, 5, 6, BLANK_CARD_ID]);
  expect(draw(75 / 105, 75 / 80)).toEqual([5, 6, 4, BLANK_CARD_ID]);
  expect(drawCards(cards(4, 5), 9, 1, never)).toHaveLength(7);
  expect(drawCards(cards(4, 5), 1, 99, () => 0.5)).toEqual([5]);
});

test('another parent holds seven cards at most, in an order of chance', () => {
  expect(shuffledHand([1, 2, 3, 4, 5, 6, 7, 8], () => 0.99)).toEqual([8, 7, 6, 5, 4, 3, 2]);
  expect(shuffledHand([1, 2], never)).toEqual([1, 2]);
});

test.each([
  { why: 'equal cards of the theme', own: WISE, enemy: WISE, result: Draw },
  { why: 'the higher of two of the theme', own: WISEST, enemy: WISE, result: Win },
  { why: 'the lower of two of the theme', own: WISE, enemy: WISEST, result: Lose },
  { why: 'the theme beats a higher attack', own: WISE, enemy: 28, result: Win },
  { why: 'also that of the other side', own: 28, enemy: WISE, result: Lose },
  { why: 'off the theme the attack counts', own: 28, enemy: STRONG, result: Win },
  { why: 'nothing to say', own: BLANK_CARD_ID, enemy: STRONG, result: Lose },
  { why: 'nobody has anything to say', own: BLANK_CARD_ID, enemy: BLANK_CARD_ID, result: Draw },
  { why: 'a trick that stops both', own: CARD_IGNORE_ATTACK, enemy: WISEST, result: Draw },
  { why: 'a trick that lets the other side go first', own: CARD_DOUBLE_ATTACK, enemy: WISEST, result: Lose },
  { why: 'a card that nobody knows', own: 999_999, enemy: WISE, result: Draw },
])('a round about wisdom: $why', ({ own, enemy, result }) => {
  const [self, other] = [getCard(own), getCard(enemy)];
  const attack = (card: CardRow | null) => (card ? weakenedAttack(card, Wisdom) : 0);
  expect(judgeRound(self, other, Wisdom, attack(self), attack(other)).result).toBe(result);
});

test('a streak counts cards of the theme, and begins anew after its double blow', () => {
  const played = [WISE, WISER, WISEST, GOOD, WISE].map((id) => getCard(id));
  const streaks: number[] = [];
  for (const card of played) streaks.push(nextStreak(streaks.at(-1) ?? 0, card, Wisdom));
  expect(streaks).toEqual([1, 2, 1, 0, 1]);
});

test.each([
  { hand: [WISE, CARD_REBOUND_ATTACK, CARD_IGNORE_ATTACK], choice: CARD_IGNORE_ATTACK },
  { hand: [WISE, CARD_DOUBLE_ATTACK, CARD_REBOUND_ATTACK], choice: CARD_REBOUND_ATTACK },
  { hand: [WISE, CARD_DOUBLE_ATTACK], choice: CARD_DOUBLE_ATTACK },
  { hand: [WISE, CARD_CHANGE_ATTR, STRONG], choice: WISE },
  { hand: [CARD_DOUBLE_ATTACK, WISE, CARD_CHANGE_ATTR], choice: WISE },
  { hand: [GOOD, CARD_CHANGE_ATTR], choice: CARD_CHANGE_ATTR },
  { hand: [WISEST, WISE, WISER], choice: WISE },
  { hand: [WISER, WISEST, WISE], streak: 1, choice: WISEST },
  { hand: [STRONG, GOOD], choice: GOOD },
  { hand: [], choice: BLANK_CARD_ID },
])('automatic play takes $choice from $hand', ({ hand, streak = 0, choice }) => {
  expect(chooseCard(cards(...hand), Wisdom, streak)).toBe(choice);
});

test('automatic play chooses the theme that most cards suit, the first of equals', () => {
  expect(chooseTheme(cards(STRONG, WISE, WISER, CARD_IGNORE_ATTACK))).toBe(Wisdom);
  expect(chooseTheme(cards(STRONG, WISE))).toBe(Wisdom);
  expect(chooseTheme([])).toBe(Morality);
});

/** A battle about wisdom in which both sides play their cards from left to right, unless the player names one. */
function battle(own: number[], enemy: number[], { hp = 100, card = 0 } = {}) {
  return playQuickBattle({
    getCard,
    chance: never,
    theme: Wisdom,
    hp,
    enemyHand: enemy,
    dealHand: () => [...own],
    playCard: ({ hand }) => card || (hand[0]?.id ?? BLANK_CARD_ID),
    chooseTheme: () => Labour,
  });
}

test.each([
  { what: 'the winner strikes once with his attack', own: [WISEST], enemy: [28], lost: [0, 7] },
  { what: 'two of the theme in a row strike twice', own: [WISE, WISER], enemy: [28, 28], lost: [0, 3 + 2 * 5] },
  { what: 'a draw hurts nobody', own: [WISE], enemy: [WISE], lost: [0, 0] },
  // 28 has 25, of which physique leaves 40 percent in a battle about wisdom.
  { what: 'a cleverly returned attack hits its owner', own: [CARD_REBOUND_ATTACK], enemy: [28], lost: [0, 10] },
  { what: 'a doubled attack serves the next card only', own: [3, WISE, GOOD], enemy: [28, 28, 4], lost: [10, 6] },
  { what: 'without cards the other side goes on', own: [WISE], enemy: [28, STRONG], lost: [1, 3] },
])('$what', ({ own, enemy, lost }) => {
  const { self, enemy: other } = battle(own, enemy);
  expect([100 - self.hp, 100 - other.hp]).toEqual(lost);
});

test('a new theme holds from the same round on, which is lost all the same', () => {
  const { self, enemy } = battle([CARD_CHANGE_ATTR, 41], [WISEST, WISEST]);
  // Labour leaves 40 percent of wisdom's 7.
  expect([100 - self.hp, 100 - enemy.hp]).toEqual([3, 3]);
});

test('a battle ends with the last hit point, the last card or the fifth round, and equal sides have won', () => {
  expect(battle([WISEST, WISEST], [28, 28], { hp: 7 })).toMatchObject({ hasWon: true, rounds: 1 });
  expect(battle([STRONG], [WISEST], { hp: 7 })).toMatchObject({ hasWon: false, rounds: 1 });
  expect(battle([WISE], [WISE])).toMatchObject({ hasWon: true, rounds: 1 });
  expect(battle(Array(7).fill(WISE), Array(7).fill(WISE))).toMatchObject({ hasWon: true, rounds: 5 });
});

test('nobody plays what he doesn’t hold', () => {
  expect(battle([WISE], [WISE], { card: WISEST })).toMatchObject({ rounds: 0, self: { cardData: [WISE] } });
});
