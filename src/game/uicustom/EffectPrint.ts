import { blueprint, type Cancel, clock, Label, type LabelOptions } from '#engine';
import { endOfLetter } from './OneByOneLabel';

/** Writes a text letter by letter, says when it begins and when all has been read, and can be hurried. */
export class EffectPrint extends Label {
  static readonly START = 'start';
  static readonly END = 'end';

  private sInitContent = '';
  private playspeed = 150;
  private curIndex = 0;
  private bIsEnd = false;
  private readonly hearers = { start: new Set<() => void>(), end: new Set<() => void>() };

  showEffect(text: string, playspeed = 150): void {
    clock.cancel(this, this.fireEnd);
    Object.assign(this, { sInitContent: text, playspeed, curIndex: 0, bIsEnd: false });
    this.tick();
  }

  /** Shows the rest at once. */
  compEffect(): void {
    if (!this.bIsEnd) this.finish();
  }

  getIsComplete(): boolean {
    return this.bIsEnd;
  }

  /** `START` when the writing begins; `END` one step after the whole text is there. */
  listen(event: typeof EffectPrint.START | typeof EffectPrint.END, fn: () => void): Cancel {
    this.hearers[event].add(fn);
    return () => this.hearers[event].delete(fn);
  }

  private readonly tick = (): void => {
    if (this.curIndex >= this.sInitContent.length) {
      this.finish();
      return;
    }
    this.begin(this.sInitContent, this.curIndex);
    if (this.curIndex === 0) this.fire(EffectPrint.START);
    this.curIndex = endOfLetter(this.sInitContent, this.curIndex);
    clock.after(this.playspeed, this.tick, this);
  };

  private finish(): void {
    this.text = this.sInitContent;
    this.bIsEnd = true;
    clock.cancel(this, this.tick);
    clock.after(this.playspeed, this.fireEnd, this);
  }

  private readonly fireEnd = (): void => this.fire(EffectPrint.END);

  private fire(event: 'start' | 'end'): void {
    for (const fn of [...this.hearers[event]]) fn();
  }
}

/** `txtContent: effectPrint({ w: 560, wrap: true, size: 28 })`, then `txtContent.showEffect(text)` */
export const effectPrint = (options: LabelOptions) => blueprint(() => new EffectPrint(options));
