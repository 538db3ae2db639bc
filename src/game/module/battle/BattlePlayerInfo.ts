import type { BattleCamp } from '#protocol/enums/BattleCamp';

/** One side of a battle. */
export interface BattlePlayerInfo {
  camp: BattleCamp;
  /** The hand. */
  cardData: number[];
  maxHp: number;
  /** May fall below 0. */
  hp: number;
  normalAvatarUrl: string;
  injuredAvatarUrl: string;
  talkAvatarUrl: string;
  name: string;
  /** Cards of the theme played in a row. */
  sameAttrTimes: number;
}
