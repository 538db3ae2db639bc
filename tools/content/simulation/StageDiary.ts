import { EARLIEST_FULL_ROOM, longestWait } from '#content/economy/pace';

/** How a stage went. Times are in minutes unless they say otherwise. */
export interface StageReport {
  stage: number;
  days: number;
  hoursOnline: number;
  /** Levels of the five attributes at the end. */
  levels: string;
  /** Best school: 1 to 3, 0 for none. */
  school: number;
  /** Part of the stage's time after which the room was complete. */
  roomDone: number;
  purchases: number;
  studies: number;
  longestWithoutPurchase: number;
  longestIdle: number;
  waitedAtEnd: number;
  /** Coins a second at the end, in coins of the first stage. */
  income: number;
}

/** Something that a player would be right to be annoyed about. */
export interface Complaint {
  stage: number;
  /** Growth day. */
  day: number;
  what: string;
}

/** What the player remembers of a stage: how much he did, and how long he had to wait. */
export class StageDiary {
  purchases = 0;
  seconds = 0;
  private readonly longest = { idle: 0, purchase: 0, nextStage: 0 };
  private readonly waiting = { idle: 0, purchase: 0, nextStage: 0 };
  private roomDoneAt?: number;

  constructor(private readonly complain: (what: string) => void) {}

  /** Time passes online. `isWaitingFor` says what the player has been missing meanwhile, and which words he has for it. */
  spend(seconds: number, isWaitingFor: { idle: boolean; nextStage: boolean }, describe: () => string): void {
    this.seconds += seconds;
    for (const kind of ['idle', 'purchase', 'nextStage'] as const) {
      const before = this.waiting[kind];
      const isWaiting = kind === 'purchase' || isWaitingFor[kind];
      this.waiting[kind] = isWaiting ? before + seconds : 0;
      this.longest[kind] = Math.max(this.longest[kind], this.waiting[kind]);
      const limit = longestWait[kind] * 60;
      if (before <= limit && this.waiting[kind] > limit)
        this.complain(`${grievances[kind]} for ${longestWait[kind]} minutes: ${describe()}`);
    }
  }

  noteBought(): void {
    this.purchases++;
    this.waiting.purchase = 0;
  }

  noteRoomComplete(): void {
    this.roomDoneAt ??= this.seconds;
  }

  /** The stage is over. */
  sum(): Pick<
    StageReport,
    'hoursOnline' | 'roomDone' | 'purchases' | 'longestWithoutPurchase' | 'longestIdle' | 'waitedAtEnd'
  > {
    const roomDone = (this.roomDoneAt ?? this.seconds) / this.seconds;
    if (roomDone < EARLIEST_FULL_ROOM)
      this.complain(`the room was complete after ${Math.round(roomDone * 100)} percent of the stage`);
    return {
      hoursOnline: this.seconds / 3600,
      roomDone,
      purchases: this.purchases,
      longestWithoutPurchase: this.longest.purchase / 60,
      longestIdle: this.longest.idle / 60,
      waitedAtEnd: this.longest.nextStage / 60,
    };
  }
}

const grievances = {
  idle: 'nothing to do',
  purchase: 'nothing new',
  nextStage: 'the next stage did not begin',
};
