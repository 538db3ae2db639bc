import type { EventData } from '#app/event/EventArguments';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { CardRow } from '#game/module/card/cardRules';
import { AttackTarget } from '#protocol/enums/AttackTarget';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleState } from '#protocol/enums/BattleState';
import { CardKind } from '#protocol/enums/CardKind';
import { RoundResult } from '#protocol/enums/RoundResult';
import type { BattleModel } from './BattleModel';
import type { BattlePlayerInfo } from './BattlePlayerInfo';
import {
  BLANK_CARD_ID,
  chooseCard,
  chooseTheme,
  judgeRound,
  nextStreak,
  RoundReason,
  type Ruling,
  STREAK,
  takeAny,
} from './battleRules';

/** What the director reads and changes of the running battle beside the two sides. */
type Battle = Pick<
  BattleModel,
  'getBattleAttrType' | 'setBattleAttrType' | 'getChangeNum' | 'getIsInAutoBattle' | 'getRound' | 'reduceRound'
>;

/** What a battle needs from the game around it. */
export interface BattleSurroundings {
  /** From 0 up to, but not including, 1. */
  chance(): number;
  getCard(id: number): CardRow | null;
  /** A trick is gone once it was played. */
  useCard(id: number): void;
  /** Deals the player another hand. */
  changeHand(): void;
  /** Asks for the price of another hand when the free ones are used up. */
  sellHand(onPaid: () => void): void;
  /** Says a text of the dictionary. */
  tell(text: TextId): void;
  /** Lets the player look at his hand until he goes on with `onBattleReady`. */
  showHand(): void;
  /** Lets the player choose a theme, with `onChangeAttr`. */
  askTheme(): void;
  /** Announces a double blow. */
  showCrit(attacker: BattlePlayerInfo, onEnd: () => void): void;
}

const NO_RULING: Ruling = {
  result: RoundResult.Draw,
  attacker: AttackTarget.None,
  attacked: AttackTarget.None,
  reason: RoundReason.Attack,
};

/**
 * Leads a card battle from its start to its outcome. Each step fires an event and waits: whoever shows the battle plays
 * what belongs to it and then calls the next step. It has no clock and knows nothing of pictures.
 */
export class BattleDirector {
  private selfInfo!: BattlePlayerInfo;
  private enemyInfo!: BattlePlayerInfo;
  private battleStatus = BattleState.None;
  private battleResult = BattleOutcome.Lose;
  private selfBattleCard = 0;
  private enemyBattleCard = 0;
  private ruling = NO_RULING;
  private atkRemainingTimes = 0;

  constructor(
    private readonly battle: Battle,
    private readonly around: BattleSurroundings,
  ) {}

  getBattleState(): BattleState {
    return this.battleStatus;
  }
  setBattleState(state: BattleState): void {
    this.battleStatus = state;
  }

  getBattleResult(): BattleOutcome {
    return this.battleResult;
  }
  setBattleResult(outcome: BattleOutcome): void {
    this.battleResult = outcome;
  }

  getRoundResult(): RoundResult {
    return this.ruling.result;
  }
  getRoundReason(): RoundReason {
    return this.ruling.reason;
  }
  getAttackTarget(): AttackTarget {
    return this.ruling.attacker;
  }
  getAttackedTarget(): AttackTarget {
    return this.ruling.attacked;
  }
  getSelfBattleCard(): number {
    return this.selfBattleCard;
  }
  getEnemyBattleCard(): number {
    return this.enemyBattleCard;
  }

  // ---- before the first round ----

  enterBattle(self: BattlePlayerInfo, enemy: BattlePlayerInfo): void {
    this.selfInfo = self;
    this.enemyInfo = enemy;
    self.sameAttrTimes = enemy.sameAttrTimes = 0;
    this.selfBattleCard = this.enemyBattleCard = 0;
    this.atkRemainingTimes = 0;
    this.ruling = NO_RULING;
    this.begin(BattleState.BattleStart, EventName.BattleStart);
  }

  /** The theme is on the table: the first one, or the one that a card has brought. */
  onChangeAttrCompleted(): void {
    if (this.battleStatus === BattleState.BattleStart) {
      this.battleStatus = BattleState.BattleSelect;
      this.around.showHand();
    } else if (this.battleStatus === BattleState.BattleRefreshAttr) {
      EventCenter.event(EventName.BattleCardRefreshAttr);
    }
  }

  /** The player wants other cards. */
  onChangeCard(): void {
    if (this.battleStatus === BattleState.BattleRefreshCards) this.around.tell(TextId.cardsAreBeingSwapped);
    else if (this.battleStatus !== BattleState.BattleSelect) this.around.tell(TextId.notTheTimeToSwapCards);
    else if (this.battle.getChangeNum() > 0) this.changeHand();
    else this.around.sellHand(() => this.changeHand());
  }

  private changeHand(): void {
    this.around.changeHand();
    this.begin(BattleState.BattleRefreshCards, EventName.BattleRefreshCard);
  }

  onRerfreshCardCompleted(): void {
    if (this.battleStatus === BattleState.BattleRefreshCards) this.battleStatus = BattleState.BattleSelect;
  }

  /** The player keeps his hand. */
  onBattleReady(): void {
    this.selfInfo.cardData = this.selfInfo.cardData.filter((id) => id !== BLANK_CARD_ID);
    this.begin(BattleState.BattleReady, EventName.BattleReady);
  }

  // ---- a round ----

  onBattleReadyCompleted(): void {
    this.begin(BattleState.BattleRoundReady, EventName.BattleRoundReady);
    if (this.battle.getIsInAutoBattle()) this.playCard(this.getAutoUseCard());
  }

  /** The blank card needn't be in the hand: one can always try to think of something. */
  playCard(id: number): void {
    if (this.battleStatus !== BattleState.BattleRoundReady) return;
    const { selfInfo, enemyInfo } = this;
    const place = selfInfo.cardData.indexOf(id);
    if (place < 0 && id !== BLANK_CARD_ID) return;
    if (this.around.getCard(id)?.type === CardKind.Feature) this.around.useCard(id);
    if (place >= 0) selfInfo.cardData.splice(place, 1);
    this.selfBattleCard = id;
    this.enemyBattleCard = takeAny(enemyInfo.cardData, this.around.chance)[0] ?? BLANK_CARD_ID;
    this.countStreak(selfInfo, id);
    this.countStreak(enemyInfo, this.enemyBattleCard);
    this.begin(BattleState.BattleRoundAktPreShow, EventName.BattleRoundAtkPreShow);
  }

  private countStreak(side: BattlePlayerInfo, id: number): void {
    side.sameAttrTimes = nextStreak(side.sameAttrTimes, this.around.getCard(id), this.battle.getBattleAttrType());
  }

  /** The card that changes the theme has been shown. */
  readySelectAttr(): void {
    if (this.battleStatus !== BattleState.BattleRoundAktPreShow) return;
    this.battleStatus = BattleState.BattleReaySelectAttr;
    if (this.battle.getIsInAutoBattle()) this.onChangeAttr(this.getAutoAttr());
    else this.around.askTheme();
  }

  /** Only the first choice counts. */
  onChangeAttr(attr = AttrType.Morality): void {
    if (this.battleStatus !== BattleState.BattleReaySelectAttr) return;
    this.battle.setBattleAttrType(attr);
    this.begin(BattleState.BattleRefreshAttr, EventName.BattleRefreshAttr);
  }

  /** The cards have met, with the attacks that they show. */
  onCheckBattleResult(ownAttack: number, enemyAttack: number): void {
    const { getCard } = this.around;
    const [own, enemy] = [getCard(this.selfBattleCard), getCard(this.enemyBattleCard)];
    this.ruling = judgeRound(own, enemy, this.battle.getBattleAttrType(), ownAttack, enemyAttack);
    this.begin(BattleState.BattleRoundAtkResultShow, EventName.BattleRoundAktResultShow);
  }

  onBattleRoundResultCompleted(): void {
    const { result } = this.ruling;
    this.atkRemainingTimes = result === RoundResult.Draw ? 0 : blows(this.winner);
    this.onShowAtk();
  }

  /** The next blow, or the end of the round. */
  onShowAtk(): void {
    if (this.atkRemainingTimes > 1) this.around.showCrit(this.winner, () => this.strike());
    else if (this.atkRemainingTimes === 1) this.strike();
    else this.begin(BattleState.BattleRoundOver, EventName.BattleRoundOver);
  }

  private strike(): void {
    this.atkRemainingTimes--;
    this.begin(BattleState.BattleRoundAtkShow, EventName.BattleRoundAtkShow);
  }

  /** The blow has hit. */
  onRoundAtkComplete(ownAttack: number, enemyAttack: number): void {
    const { attacker, attacked } = this.ruling;
    const struck = attacked === AttackTarget.Self ? this.selfInfo : this.enemyInfo;
    struck.hp -= attacker === AttackTarget.Self ? ownAttack : enemyAttack;
    this.begin(BattleState.BattleRoundAtkCompletedShow, EventName.BattleRoundAtkCompletedShow);
  }

  onBattleRoundOver(): void {
    this.battle.reduceRound();
    if (!this.isOver()) {
      this.onBattleReadyCompleted();
      return;
    }
    const hasWon = this.selfInfo.hp >= this.enemyInfo.hp;
    this.battleResult = hasWon ? BattleOutcome.Win : BattleOutcome.Lose;
    this.begin(BattleState.BattleOver, EventName.BattleOver, [hasWon]);
  }

  private isOver(): boolean {
    const sides = [this.selfInfo, this.enemyInfo];
    const isSpeechless = sides.every(({ cardData }) => cardData.every((id) => id === BLANK_CARD_ID));
    return isSpeechless || sides.some(({ hp }) => hp <= 0) || this.battle.getRound() <= 0;
  }

  exitBattle(): void {
    this.battleStatus = BattleState.None;
  }

  // ---- automatic play ----

  /** Plays at once where the battle waits for the player. */
  startAutoBattle(): void {
    if (this.battleStatus === BattleState.BattleRoundReady) this.playCard(this.getAutoUseCard());
    else if (this.battleStatus === BattleState.BattleReaySelectAttr) this.onChangeAttr(this.getAutoAttr());
  }

  getAutoUseCard(): number {
    return chooseCard(this.hand, this.battle.getBattleAttrType(), this.selfInfo.sameAttrTimes);
  }

  getAutoAttr(): AttrType {
    return chooseTheme(this.hand);
  }

  private get hand(): CardRow[] {
    return this.selfInfo.cardData.flatMap((id) => this.around.getCard(id) ?? []);
  }

  /** Who strikes after a round that wasn't a draw. */
  private get winner(): BattlePlayerInfo {
    return this.ruling.result === RoundResult.Win ? this.selfInfo : this.enemyInfo;
  }

  private begin<Event extends EventName>(state: BattleState, event: Event, args?: EventData<Event>): void {
    this.battleStatus = state;
    EventCenter.event(event, args);
  }
}

/** A streak is used up by the blows that it doubles. */
function blows(winner: BattlePlayerInfo): number {
  if (winner.sameAttrTimes < STREAK) return 1;
  winner.sameAttrTimes = 0;
  return 2;
}
