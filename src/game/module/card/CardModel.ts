import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { CardInfo } from '#protocol/routes/cardHandler';

export class CardModel extends BaseModel {
  private readonly cards = new Map<number, CardInfo>();

  setCards(cards: Collection<CardInfo>): void {
    this.cards.clear();
    for (const card of Object.values(cards)) this.cards.set(card.card_id, card);
  }

  getCardById(id: number): CardInfo | undefined {
    return this.cards.get(id);
  }

  /** Cards of the album that the player hasn't looked at yet. */
  getIllustrationNum(): number[] {
    return [];
  }
}
