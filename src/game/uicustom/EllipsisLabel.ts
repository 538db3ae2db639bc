import { blueprint, clock, Label, type LabelOptions } from '#engine';

const ELLIPSIS = '..........';

/** A text with dots that come one by one and begin again, for what goes on and on. */
export class EllipsisLabel extends Label {
  private content = '';
  private curIndex = 0;
  private maxIndex = 6;
  private playspeed = 500;
  private inPlay = false;

  showEffect(content: string, maxIndex = 6, playspeed = 500): void {
    Object.assign(this, { content, maxIndex, playspeed, curIndex: 0, inPlay: true });
    this.tick();
  }

  stopEffect(): void {
    clock.cancel(this, this.tick);
    this.inPlay = false;
  }

  isInPlay(): boolean {
    return this.inPlay;
  }

  private readonly tick = (): void => {
    this.text = this.content + ELLIPSIS.slice(0, this.curIndex);
    this.curIndex = this.curIndex < this.maxIndex ? this.curIndex + 1 : 0;
    clock.after(this.playspeed, this.tick, this);
  };
}

/** `labState: ellipsis({ size: 24 })`, then `labState.showEffect('正在学习')` */
export const ellipsis = (options: LabelOptions) => blueprint(() => new EllipsisLabel(options));
