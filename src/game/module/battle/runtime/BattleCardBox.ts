import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { clock, ease } from '#engine';
import { Card } from '#game/module/card/runtime/Card';
import { CardFace } from '#protocol/enums/CardFace';
import { BattleCardBoxUI } from '#ui/skin/battle/BattleCardBoxUI';
import { BattleController } from '../BattleController';

const DEFAULT_WIDTH = 655;
const DEFAULT_CARD_WIDTH = 151;
/** Widest step between two cards. */
const CARD_DIS = 126;
const DEFAULT_CARD_X = (DEFAULT_WIDTH - DEFAULT_CARD_WIDTH) / 2;
const DEFAULT_CARD_Y = 3;
const START_TIME = 500;
const HOP = { height: 14, ms: 130, apart: 60 };

/** A hand of cards. They slide together and apart as their number changes. */
export class BattleCardBox extends BattleCardBoxUI.Base {
  private cardList: Card[] = [];
  /** Played cards stay away from the pool while the hand is there: nobody else shall show them yet. */
  private readonly recoverList: Card[] = [];
  private readonly undoTaps: (() => void)[] = [];

  init(): void {
    this.cardList = [];
  }

  /** Deals a hand: the cards fan out from the middle and then turn up. */
  addCards(ids: readonly number[]): void {
    for (const id of ids) if (id) this.lay(id, CardFace.Close, true);
    this.resetPosition();
    AudioManager.getInstance().playSound(SoundName.DEAL_CARDS);
    clock.after(START_TIME, this.appearAllCards, this);
  }

  addCard(id: number): void {
    this.lay(id, CardFace.Open, false);
    this.resetPosition();
  }

  private lay(id: number, face: CardFace, isBattleCard: boolean): void {
    const card = Card.take();
    card.place({ x: DEFAULT_CARD_X, y: DEFAULT_CARD_Y });
    card.init(id, face, isBattleCard);
    this.undoTaps.push(card.onTap(() => this.clickCard(card.getCardId())));
    this.cardList.push(card);
    this.addChild(card);
  }

  /** False if there is no such card. */
  removeCard(id: number): boolean {
    const card = this.getCardById(id);
    if (!card) return false;
    this.cardList.splice(this.cardList.indexOf(card), 1);
    this.recoverList.push(card);
    card.removeFromParent();
    this.resetPosition();
    return true;
  }

  getCardById(id: number): Card | null {
    return this.cardList.find((card) => card.getCardId() === id) ?? null;
  }

  getIsEmpty(): boolean {
    return this.cardList.length === 0;
  }

  /** Makes other cards of those that lie there, also of some that were about to turn up. */
  refreshCard(ids: readonly number[]): void {
    clock.cancel(this, this.appearAllCards);
    for (const [i, card] of this.cardList.entries()) {
      const id = ids[i];
      if (id) card.playDisappearAndAppear(() => card.init(id, CardFace.Close, true));
    }
  }

  weakCard(): void {
    for (const card of this.cardList) card.weakCard();
  }

  strengthenCard(): void {
    for (const card of this.cardList) card.strengthenCard();
  }

  /** The cards that suit the theme hop one after the other. */
  showFitting(): void {
    const theme = BattleController.getInstance().getModel().getBattleAttrType();
    const fitting = this.cardList.filter((card) => card.getCardCfg()?.train === theme);
    for (const [i, card] of fitting.entries()) {
      card.y = DEFAULT_CARD_Y;
      const hop = { ms: HOP.ms, delay: i * HOP.apart, ease: ease.quadOut, times: 2, yoyo: true };
      void clock.tween(card, { y: DEFAULT_CARD_Y - HOP.height }, hop);
    }
  }

  private clickCard(id: number): void {
    BattleController.getInstance().getBattleDirector().playCard(id);
  }

  private readonly appearAllCards = (): void => {
    for (const card of this.cardList) card.playAppear();
  };

  private resetPosition(): void {
    const count = this.cardList.length;
    const step = Math.min(CARD_DIS, Math.floor(DEFAULT_WIDTH / count));
    const left = (DEFAULT_WIDTH - step * (count - 1) - DEFAULT_CARD_WIDTH) / 2;
    for (const [i, card] of this.cardList.entries()) {
      void clock.tween(card, { x: left + i * step }, { ms: START_TIME });
    }
  }

  override destroy(): void {
    for (const undo of this.undoTaps) undo();
    for (const card of [...this.cardList, ...this.recoverList]) card.clearAndRecover();
    super.destroy();
  }
}
