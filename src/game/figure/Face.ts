import type { Mood, Rig } from './rig';

const BLINK_MS = 150;
/** Brows have gone two thirds of their way after this time. */
const BROW_MS = 85;
const LEVEL = [0, 0] as const;
/** How closed the eye is when its closed picture takes over. */
const SHUT = 0.55;

/** Blinks, and changes moods as a face does: eyes behind a blink, brows gliding. */
export class Face {
  mood?: Mood;
  browLift = 0;
  browTilt = 0;
  private next?: Mood;
  /** 1 at the start of a blink, 0 when the eye is open again. */
  private lid = 0;
  private untilBlink = 1500;
  private browGoal: readonly [lift: number, tilt: number] = LEVEL;

  constructor(
    private readonly moods: Rig['moods'],
    private readonly chance: () => number,
    private readonly blinks: boolean,
  ) {}

  pass(ms: number) {
    this.untilBlink -= ms;
    if (this.untilBlink < 0 && this.blinks) {
      this.lid = 1;
      // Now and then twice in a row.
      this.untilBlink = this.chance() < 0.2 ? 260 : 1800 + this.chance() * 3200;
    }
    this.lid = Math.max(0, this.lid - ms / BLINK_MS);
    this.moveBrows(1 - Math.exp(-ms / BROW_MS));
  }

  /** 0 open, 1 closed. */
  get closed(): number {
    return this.lid > 0 ? Math.sin(this.lid * Math.PI) : 0;
  }

  get eyes(): string {
    return this.closed > SHUT ? 'shut' : (this.mood?.eyes ?? '');
  }

  feel(name = 'happy') {
    const mood = this.moods[name];
    if (!mood) return;
    this.browGoal = mood.brow ?? LEVEL;
    if (!this.mood) {
      this.mood = mood;
      this.moveBrows(1);
    } else if (mood.eyes === this.mood.eyes) this.mood = mood;
    else if (this.next !== mood) {
      this.next = mood;
      if (this.lid === 0) this.lid = 1;
    } else if (this.lid <= SHUT) {
      this.mood = mood;
      this.next = undefined;
    }
  }

  private moveBrows(share: number) {
    this.browLift += (this.browGoal[0] - this.browLift) * share;
    this.browTilt += (this.browGoal[1] - this.browTilt) * share;
  }
}
