import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import type { AttrType } from '#protocol/enums/AttrType';
import { CardKind } from '#protocol/enums/CardKind';
import type { Collection } from '#protocol/routes';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { CardRow } from './cardRules';
import { NewCards } from './NewCards';

/** All cards that there are, and those that the player owns. */
export class CardModel extends BaseModel {
  private cardInfos: CardInfo[] = [];
  /** Cards of the album that the player hasn't looked at yet. */
  private readonly illustrationNum = new NewCards(EventName.IllustrationRed);
  /** The same for tricks. */
  private readonly featureIllustrationNum = new NewCards(EventName.FeatureIllustrationRed);

  override reset(): void {
    this.cardInfos = [];
    this.illustrationNum.clear();
    this.featureIllustrationNum.clear();
  }

  // ---- all cards ----

  getCardCfgs(): readonly CardRow[] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CARD_TYPE) ?? [];
  }

  getCardCfgById(id: number): CardRow | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CARD_TYPE, id);
  }

  getNormalCardCfgs(): readonly CardRow[] {
    return this.getCardCfgs().filter(({ type }) => type === CardKind.Normal);
  }

  /** The cards that do something else than attack. */
  getFeatureCardCfgs(): readonly CardRow[] {
    return this.getCardCfgs().filter(({ type }) => type === CardKind.Feature);
  }

  getCfgCardInfosByTypeAndTrain(kind: CardKind, attribute: AttrType): readonly CardRow[] {
    return this.getCardCfgs().filter(({ type, train }) => type === kind && train === attribute);
  }

  // ---- the player's ----

  setCardInfo(cards: Collection<CardInfo>): void {
    this.cardInfos = Object.values(cards).filter((card) => card.card_id);
  }

  /** Takes what the server says of one card: a new one, or how many of it are left. */
  updateCardInfo(card: CardInfo): void {
    const known = this.getCardInfoById(card.card_id);
    if (known) {
      known.num = card.num;
      return;
    }
    this.cardInfos = [...this.cardInfos, card].sort((a, b) => a.card_id - b.card_id);
    if (card.type === CardKind.Normal) this.addIllustrationNum(card.card_id);
    if (card.type === CardKind.Feature) this.addFeatureIllustrationNum(card.card_id);
  }

  /** Also a card that he has had and that is used up. */
  getCardInfoById(id: number): CardInfo | undefined {
    return this.cardInfos.find((card) => card.card_id === id);
  }

  getCardInfosByType(kind: CardKind): readonly CardInfo[] {
    return this.cardInfos.filter(({ type, num }) => type === kind && num > 0);
  }

  // ---- those not looked at yet ----

  getIllustrationNum(): readonly number[] {
    return this.illustrationNum.ids;
  }

  addIllustrationNum(id: number): void {
    this.illustrationNum.add(id);
  }

  reduceIllustrationNum(id: number): void {
    this.illustrationNum.remove(id);
  }

  clearIllustrationNum(): void {
    this.illustrationNum.clear();
  }

  getFeatureIllustrationNum(): readonly number[] {
    return this.featureIllustrationNum.ids;
  }

  addFeatureIllustrationNum(id: number): void {
    this.featureIllustrationNum.add(id);
  }

  reduceFeatureIllustrationNum(id: number): void {
    this.featureIllustrationNum.remove(id);
  }
}
