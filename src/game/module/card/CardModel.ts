import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { CardKind } from '#protocol/enums/CardKind';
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

  getCardCfgById(id: number): Tables['card_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CARD_TYPE, id);
  }

  /** The cards that do something else than attack. */
  getFeatureCardCfgs(): readonly Tables['card_type'][] {
    return ConfigManager.getInstance().getDataByType(ConfigTable.CARD_TYPE, 'type', CardKind.Feature, false) ?? [];
  }

  /** Cards of the album that the player hasn't looked at yet. */
  getIllustrationNum(): number[] {
    return [];
  }
}
