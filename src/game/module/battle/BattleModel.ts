/*
 * Keeps the data of the running battle: its kind, theme, two sides, rounds left, free changes of
 * hand, automatic play and reward. It decides next to nothing itself; BattleDirector reads the
 * theme and the counters to choose its next step and writes theme and rounds back, while the views
 * read the sides, the match and the reward. Both counters start at 0, so resetRound and
 * resetChangeNum have to run before a battle relies on them. The getters hand out the stored
 * objects themselves, so a change made to a side is seen by everyone who holds it.
 */
import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleCamp } from '#protocol/enums/BattleCamp';
import { BattleType } from '#protocol/enums/BattleType';
import type { Reward } from '#protocol/rewards';
import { ownPlayer } from '#session/ownPlayer';
import type { BattlePlayerInfo } from './BattlePlayerInfo';
import { BATTLE_ROUNDS } from './battleRules';

/** A player's child as it was when he was last seen, and the cards it fights with. */
export interface BattleOpponent {
  id: number;
  name: string;
  /** Growth day; not every record has one. */
  exp?: number;
  /** 1 if the father speaks for it. */
  sex?: number;
  cards: readonly { card_id: number }[];
}

const FATHER = 1;
const DEFAULT_CHANGES = 3;

/** The one battle that can run at a time. */
export class BattleModel extends BaseModel {
  private battleType = BattleType.None;
  private battleCfgData: Tables['event_pk'] | null = null;
  private battleInfoData: BattleOpponent | null = null;
  private battleAttrType = AttrType.None;
  private selfInfo: BattlePlayerInfo | null = null;
  private enemyInfo: BattlePlayerInfo | null = null;
  /**
   * Counts down to the end of the battle. The director lowers it after a round and stops at 0 or
   * below, so without resetRound the first round would take it from 0 to -1 and be the last.
   */
  private curRound = 0;
  private changeNum = 0;
  private isInAutoBattle = false;
  private battleReward: Reward | null = null;
  /** What is said in battles between players, by its config row; the same for the whole run. */
  private readonly lines = new Map<number, string>();

  /**
   * Clears the kind of battle alone; sides, counters, theme and reward keep their values until
   * they are set again.
   */
  override reset(): void {
    this.battleType = BattleType.None;
  }

  setBattletType(type: BattleType): void {
    this.battleType = type;
  }
  getBattleType(): BattleType {
    return this.battleType;
  }

  /** The match of an event. */
  setBattleCfgData(row: Tables['event_pk']): void {
    this.battleCfgData = row;
  }
  getBattleCfgData(): Tables['event_pk'] | null {
    return this.battleCfgData;
  }

  /** The player who is challenged. */
  setBattleInfoData(opponent: BattleOpponent): void {
    this.battleInfoData = opponent;
  }
  getBattleInfoData(): BattleOpponent | null {
    return this.battleInfoData;
  }

  /** What the battle is about. */
  setBattleAttrType(attr: AttrType): void {
    this.battleAttrType = attr;
  }
  getBattleAttrType(): AttrType {
    return this.battleAttrType;
  }

  // ---- the two sides ----

  setSelfInfo(cards: number[], sex = 0, hp = 0): void {
    // A player without a name is called by the word for father or mother. Only a sex of 1 gives
    // the father, so the default 0 gives the mother.
    const name = ownPlayer().getName() || tr(sex === FATHER ? '爸爸' : '妈妈');
    this.selfInfo = side(BattleCamp.Self, cards, hp, name, parentPictures(sex));
  }
  /**
   * Swaps the hand and leaves hp and streak of the side as they are. Before setSelfInfo there is
   * no side, and the cards are dropped.
   */
  setSelfCardInfo(cards: number[]): void {
    if (this.selfInfo) this.selfInfo.cardData = cards;
  }
  getSelfInfo(): BattlePlayerInfo | null {
    return this.selfInfo;
  }

  setEnemyInfo(camp: BattleCamp, cards: number[], hp: number, name: string, pictures: BattlePictures): void {
    this.enemyInfo = side(camp, cards, hp, name, pictures);
  }
  getEnemyInfo(): BattlePlayerInfo | null {
    return this.enemyInfo;
  }

  // ---- rounds, changes of hand, automatic play ----

  resetRound(): void {
    this.curRound = BATTLE_ROUNDS;
  }
  reduceRound(): void {
    this.curRound--;
  }
  /** Rounds that are left. */
  getRound(): number {
    return this.curRound;
  }

  resetChangeNum(): void {
    this.changeNum = this.getChangeNumCfg();
  }
  reduceChangeNum(): void {
    // Stops at 0 because the hand screen shows the price of a change only when exactly 0 are left;
    // at -1 the price would vanish.
    this.changeNum = Math.max(0, this.changeNum - 1);
  }
  /** Free changes that are left. */
  getChangeNum(): number {
    return this.changeNum;
  }
  getChangeNumCfg(): number {
    return configValue(3, 'data1', DEFAULT_CHANGES);
  }

  setIsInAutoBattle(isOn: boolean): void {
    // The event goes out for a real change only, and after the flag is stored, so a listener that
    // asks getIsInAutoBattle gets the new value.
    if (isOn === this.isInAutoBattle) return;
    this.isInAutoBattle = isOn;
    EventCenter.event(EventName.RefreshAutoBattleState);
  }
  getIsInAutoBattle(): boolean {
    return this.isInAutoBattle;
  }

  // ---- what is won and said ----

  setBattleReward(reward: Reward | null): void {
    this.battleReward = reward;
  }
  getBattleReward(): Reward | null {
    return this.battleReward;
  }

  getPlayerPreTalkMine(): string {
    return this.lineOf(10);
  }
  getPlayerPreTalk(): string {
    return this.lineOf(11);
  }
  getPlayerWin(): string {
    return this.lineOf(12);
  }
  getPlayeLose(): string {
    return this.lineOf(13);
  }

  /**
   * Picks one of the variants that the config row separates with "|" and remembers it under the
   * row's id. "a|b|c" might give "b", and then each later call with that id gives "b" again, so a
   * line doesn't change when a screen asks twice.
   */
  private lineOf(configId: number): string {
    const known = this.lines.get(configId);
    if (known !== undefined) return known;
    const all = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, configId)?.string1 ?? '';
    const line = GameUtil.getRandomElementFromArr(all.split('|'));
    this.lines.set(configId, line);
    return line;
  }
}

/** Portraits: at ease, hit, speaking. */
export type BattlePictures = Pick<BattlePlayerInfo, 'normalAvatarUrl' | 'injuredAvatarUrl' | 'talkAvatarUrl'>;

/**
 * A missing sex counts as the mother, as does any value but 1.
 */
export function parentPictures(sex: number | undefined): BattlePictures {
  const parent = sex === FATHER ? 'ba' : 'mom';
  return {
    normalAvatarUrl: `npc/${parent}_normal.jpg`,
    injuredAvatarUrl: `npc/${parent}_injured.jpg`,
    talkAvatarUrl: `npc/${parent}_diss.jpg`,
  };
}

/**
 * A side starts with full health, since hp is also taken as maxHp, and without a streak. The hand
 * is kept as the array that was passed in, not copied: a card taken out of cardData is gone from
 * the caller's array too.
 */
function side(
  camp: BattleCamp,
  cardData: number[],
  hp: number,
  name: string,
  pictures: BattlePictures,
): BattlePlayerInfo {
  return {
    camp,
    cardData,
    hp,
    maxHp: hp,
    name: StringUtil.getInstance().getNewName(name),
    sameAttrTimes: 0,
    ...pictures,
  };
}
