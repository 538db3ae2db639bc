import { Graphics } from 'pixi.js';
import { engineHooks } from './engineHooks';
import type { Blueprint } from './layout';
import { alignShare, TextControl, type TextOptions } from './TextControl';
import { flowText, type Line } from './textFlow';
import { BASELINE, drawnBaseline, grayLook, LINE_HEIGHT, newText, styleOf, type TextLook } from './textLook';

export interface LabelOptions extends TextOptions {
  text?: string;
  /** Breaks lines at the control's width. */
  wrap?: boolean;
  /** Distance from line to line in pixels. */
  lineHeight?: number;
  /** Room between letters. */
  spacing?: number;
  /** Makes the letters smaller until the text fits into the control. */
  shrink?: boolean;
  /** A line through the text, for old prices. */
  strike?: boolean;
}

const SMALLEST_SIZE = 12;

/** A text of one look. Its size is right as soon as the text is set. For numbers that change all the time use `Digits`. */
export class Label extends TextControl {
  readonly #options: LabelOptions;
  readonly #node = newText();
  #strike: Graphics | undefined;
  #text = '';
  /** What is still to be written behind the text. */
  #rest = '';
  #textWidth = 0;
  #textHeight = 0;

  constructor(options: LabelOptions = {}) {
    super(options);
    this.#options = options;
    this.addChild(this.#node);
    this.#text = engineHooks.text(options.text ?? '');
    this.arrange();
  }

  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.begin(text);
  }

  /** Shows the first letters of a text, on the lines where they stay when the rest of it comes. */
  begin(text: string, letters = text.length): void {
    const [begun, rest] = [text.slice(0, letters), text.slice(letters)];
    if (begun === this.#text && rest === this.#rest) return;
    this.#text = begun;
    this.#rest = rest;
    this.arrange();
  }

  /** Height of the letters. */
  get size(): number {
    return this.look.size;
  }
  set size(size: number) {
    if (size === this.look.size) return;
    this.look.size = size;
    this.arrange();
  }

  get textWidth(): number {
    return this.#textWidth;
  }

  get textHeight(): number {
    return this.#textHeight;
  }

  protected override arrange(): void {
    const { align = 'left', valign = 'top' } = this.#options;
    const { look, lineHeight, lines } = this.#fit();
    this.#textWidth = Math.max(...lines.map((line) => line.width));
    this.#textHeight = lineHeight * lines.length;
    this.setNaturalSize(this.#textWidth, this.#textHeight);

    const share = alignShare[align];
    const top = (this.height - this.#textHeight) * alignShare[valign];
    const node = this.#node;
    node.text = this.#written(lines).join('\n');
    node.style = styleOf(look, lineHeight, align);
    node.anchor.x = share;
    // PixiJS adds the outline to the width on both sides; the letters shall stand where they stand without it.
    node.x = this.width * share + (look.outline?.[1] ?? 0) * (share - 0.5);
    node.y = top + (lineHeight - LINE_HEIGHT * look.size) / 2 + BASELINE * look.size - drawnBaseline(look, lineHeight);
    if (this.#options.strike) this.#drawStrike((this.width - this.#textWidth) * share, top + lineHeight / 2, look);
  }

  #written(lines: readonly Line[]): string[] {
    const whole = this.#text + this.#rest;
    let end = 0;
    return lines.map(({ pieces }) => {
      const text = pieces.map((piece) => piece.text).join('');
      // Spaces and line feeds at a break belong to neither line.
      const start = whole.indexOf(text, end);
      end = start + text.length;
      return text.slice(0, Math.max(0, this.#text.length - start));
    });
  }

  /** Breaks the text into lines, with smaller letters where it must fit and doesn't. */
  #fit() {
    const { wrap, shrink } = this.#options;
    const { givenWidth, givenHeight } = this;
    const look = this.gray ? grayLook(this.look) : { ...this.look };
    for (; ; look.size--) {
      const lineHeight = (this.#options.lineHeight ?? this.look.size * LINE_HEIGHT) * (look.size / this.look.size);
      const lines = flowText([{ text: this.#text + this.#rest, look }], wrap ? givenWidth : undefined);
      const fits =
        lines.every((line) => line.width <= (givenWidth ?? Number.POSITIVE_INFINITY)) &&
        lines.length * lineHeight <= (givenHeight ?? Number.POSITIVE_INFINITY);
      if (!shrink || fits || look.size <= SMALLEST_SIZE) return { look, lineHeight, lines };
    }
  }

  #drawStrike(x: number, y: number, look: TextLook): void {
    if (!this.#strike) {
      this.#strike = new Graphics({ eventMode: 'none' });
      this.addChild(this.#strike);
    }
    this.#strike.clear();
    if (this.#textWidth) this.#strike.rect(x, y, this.#textWidth, look.size / 12).fill(look.color);
  }
}

export const label = (options: LabelOptions): Blueprint<Label> => ({ make: () => new Label(options) });
