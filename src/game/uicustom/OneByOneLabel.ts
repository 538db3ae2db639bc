import { blueprint, clock, Label, type LabelOptions } from '#engine';

/** Writes a text letter by letter, the first at once. */
export class OneByOneLabel extends Label {
  private content = '';
  private complete: (() => void) | null = null;
  /** Milliseconds from letter to letter; a change counts from the next one on. */
  playspeed = 80;
  private curIndex = 0;

  showEffect(content: string, complete: (() => void) | null, playspeed = 80): void {
    Object.assign(this, { content, complete, playspeed, curIndex: 0 });
    this.text = '';
    this.tick();
  }

  private readonly tick = (): void => {
    if (this.curIndex >= this.content.length) {
      this.complete?.();
      return;
    }
    this.curIndex = endOfLetter(this.content, this.curIndex);
    this.begin(this.content, this.curIndex);
    clock.after(this.playspeed, this.tick, this);
  };
}

/** Where the letter at an index ends: an emoji is two units long and is never shown by half. */
export function endOfLetter(text: string, index: number): number {
  return index + ((text.codePointAt(index) ?? 0) > 0xffff ? 2 : 1);
}

/** `labTalk: oneByOne({ w: 300, wrap: true, size: 26 })`, then `labTalk.showEffect(text, onEnd)` */
export const oneByOne = (options: LabelOptions) => blueprint(() => new OneByOneLabel(options));
