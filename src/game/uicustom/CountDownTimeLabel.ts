import { TimeFormatter } from '#app/common/TimeFormatter';
import { clock, Label } from '#engine';
import { ownPlayer } from '#session/ownPlayer';

type Complete = (() => void) | null;

/**
 * Counts down to a moment of the server's clock. Each tick reads that clock anew, so it never drifts.
 *
 * `labTime: blueprint(() => new CountDownTimeLabel({ size: 22 }))`, then `labTime.showEffect('', endTime)`
 */
export class CountDownTimeLabel extends Label {
  private content = '';
  private endTime = 0;
  private type = 1;
  private complete: Complete = null;
  private playspeed = 1000;
  private inPlay = false;

  /** `endTime` is in seconds, `type` one of the forms of `TimeFormatter`. */
  showEffect(content: string, endTime: number, type = 1, complete: Complete = null, playspeed = 1000): void {
    this.stopEffect();
    Object.assign(this, { content, endTime, type, complete, playspeed, inPlay: true });
    this.tick();
  }

  showEffectByContinueTime(
    content: string,
    seconds: number,
    type = 1,
    complete: Complete = null,
    playspeed = 1000,
  ): void {
    this.showEffect(content, serverTime() + seconds, type, complete, playspeed);
  }

  stopEffect(): void {
    clock.cancel(this, this.tick);
    this.inPlay = false;
  }

  isInPlay(): boolean {
    return this.inPlay;
  }

  private readonly tick = (): void => {
    const remaining = Math.max(0, this.endTime - serverTime());
    this.text = this.content + TimeFormatter.getInstance().getFormatBySecond(remaining, this.type);
    if (remaining > 0) clock.after(this.playspeed, this.tick, this);
    else this.complete?.();
  };
}

function serverTime(): number {
  return ownPlayer().getServerTime();
}
