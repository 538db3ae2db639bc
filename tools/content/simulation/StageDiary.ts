import { EARLIEST_FULL_ROOM, longestWait, type Wait } from '#content/economy/pace';

const waits = Object.keys(longestWait) as Wait[];

const grievances: Readonly<Record<Wait, string>> = {
  idle: 'nothing to do',
  goal: 'nothing to look forward to',
  purchase: 'nothing new to be had',
  nextStage: 'the next stage did not begin',
};

/** What the player remembers of a stage: how much he did, and how long he had to wait. All in seconds online. */
export class StageDiary {
  seconds = 0;
  purchases = 0;
  readonly longest: Record<Wait, number> = { idle: 0, goal: 0, purchase: 0, nextStage: 0 };
  private readonly waiting = { ...this.longest };
  private roomDoneAt?: number;

  /** `complain` hears of every wait that is too long, with the words of `missing` for what it was about. */
  constructor(
    private readonly complain: (grievance: string, details: string) => void,
    private readonly missing: () => string,
  ) {}

  /** Time passes, and he waits for all of these. */
  spend(seconds: number, waitsFor: Readonly<Record<Wait, boolean>>): void {
    this.seconds += seconds;
    for (const wait of waits) {
      this.waiting[wait] = waitsFor[wait] ? this.waiting[wait] + seconds : 0;
      this.longest[wait] = Math.max(this.longest[wait], this.waiting[wait]);
      const minutes = longestWait[wait];
      if (this.waiting[wait] > minutes * 60)
        this.complain(`${grievances[wait]} for ${minutes} minutes`, this.missing());
    }
  }

  noteBought(isRoomComplete: boolean): void {
    this.purchases++;
    this.waiting.purchase = 0;
    if (isRoomComplete) this.roomDoneAt ??= this.seconds;
  }

  /** Part of the stage after which the room was complete, told when the stage is over. */
  get roomDone(): number {
    const part = (this.roomDoneAt ?? this.seconds) / this.seconds;
    if (part < EARLIEST_FULL_ROOM)
      this.complain('everything was bought at once', `the room was complete after ${Math.round(part * 100)} percent`);
    return part;
  }
}
