import { clock } from '#engine';
import { ownPlayer } from '#session/ownPlayer';

const SECOND = 1000;

/** Tells a control how many seconds are left until a moment of the server's clock, every second. */
export class Countdown {
  private endTime = 0;

  constructor(
    /** The countdown ends with this control. */
    private readonly owner: object,
    private readonly show: (secondsLeft: number) => void,
    private readonly onEnd: () => void,
  ) {}

  start(endTime: number): void {
    this.endTime = endTime;
    this.tick();
  }

  stop(): void {
    clock.cancel(this.owner, this.tick);
  }

  private readonly tick = (): void => {
    const left = this.endTime - ownPlayer().getServerTime();
    this.show(Math.max(0, left));
    if (left > 0) {
      clock.after(SECOND, this.tick, this.owner);
    } else {
      this.stop();
      this.onEnd();
    }
  };
}
