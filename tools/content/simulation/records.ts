import type { Wait } from '#content/economy/pace';
import type { PurchaseType } from '#protocol/enums/PurchaseType';

/** How a stage went. */
export interface StageReport {
  stage: number;
  /** Real days. */
  days: number;
  hoursOnline: number;
  /** Levels of the five attributes at the end. */
  levels: readonly number[];
  /** Best school: 1 to 3, 0 for none. */
  school: number;
  /** How many exams he has sat. */
  exams: number;
  /** Part of the stage's time after which the room was complete. */
  roomDone: number;
  purchases: number;
  studies: number;
  /** Coins a second at the end, in coins of the first stage. */
  income: number;
  /** Flowers that came in on a real day. */
  flowersADay: number;
  /** Flowers left over at the end. */
  flowersLeft: number;
  /** Presents for flowers or coins. */
  gifts: number;
  /** The longest waits, in minutes. */
  longest: Readonly<Record<Wait, number>>;
}

/** Where the player stood at the end of a real day, or after some minutes. */
export interface Standing {
  minutesOnline: number;
  growthDay: number;
  coins: number;
  coinsSpent: number;
  /** Coins a second. */
  income: number;
  flowers: number;
  /** Levels of the stage's ways to earn and of the furniture, where there are any. */
  work: string;
  furniture: string;
  /** Copies bought. */
  studyItems: number;
  studies: number;
  /** What he can pay for now, or is saving for. */
  next: string;
}

export interface Purchase {
  name: string;
  price: number;
  currency: PurchaseType;
  secondsOnline: number;
}

/** Something that a player would be right to be annoyed about. */
export interface Complaint {
  stage: number;
  growthDay: number;
  grievance: string;
  details: string;
}
