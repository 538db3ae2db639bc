import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { ItemType } from '#protocol/enums/ItemType';
import type { CardInfo } from '#protocol/routes/cardHandler';
import { givesItem } from '../economy/goods';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** Value of `unlock_type` for cards that everybody has from the start. */
const FROM_THE_START = 0;

export const cardState = playerState('cards', (): CardInfo[] =>
  tables.card_type
    .filter((row) => row.unlock_type === FROM_THE_START)
    .map(({ id, type, train }) => ({ card_id: id, num: 1, type, train })),
);

/** Adds cards without a word, for a gain that the reply itself tells. */
export function addCard({ player }: Context, id: number, num: number): CardInfo {
  const row = tables.card_type.get(id);
  if (!row) throw new Error(`There is no card ${id}.`);
  const cards = cardState.of(player);
  let card = cards.find((owned) => owned.card_id === id);
  if (!card) {
    card = { card_id: id, num: 0, type: row.type, train: row.train };
    cards.push(card);
  }
  card.num += num;
  return { ...card };
}

/** Without a number it is one trick or another. Two at once are of one kind: each card is shown in place of the last. */
givesItem(ItemType.FEATURE_CARD, (context, id, num) => {
  context.push('onCard', addCard(context, id || anyTrick(context), num));
});

export function anyTrick({ chance }: Context): number {
  const tricks = tables.card_type.filter(({ type }) => type === CardKind.Feature);
  return tricks[Math.floor(chance() * tricks.length)]!.id;
}
