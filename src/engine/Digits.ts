import { Sprite } from 'pixi.js';
import { Box } from './Box';
import { glyphOf } from './glyphs';
import { alignShare, lookOf, type TextOptions } from './Label';
import type { Blueprint } from './layout';
import { grayLook, LINE_HEIGHT, type TextLook } from './textLook';

export interface DigitsOptions extends TextOptions {
  value?: string | number;
  /** Room between letters. */
  spacing?: number;
}

/** A short line of digits, signs and Latin letters that may change every frame. */
export class Digits extends Box {
  readonly #options: DigitsOptions;
  readonly #look: TextLook;
  readonly #sprites: Sprite[] = [];
  #value: string | number;
  #textWidth = 0;

  constructor(options: DigitsOptions = {}) {
    super(options);
    this.#options = options;
    this.#look = { ...lookOf({ bold: true, ...options }), spacing: options.spacing };
    this.#value = options.value ?? '';
    this.arrange();
  }

  get value(): string | number {
    return this.#value;
  }
  set value(value: string | number) {
    if (value === this.#value) return;
    this.#value = value;
    this.arrange();
  }

  get color(): string {
    return this.#look.color;
  }
  set color(color: string) {
    if (color === this.#look.color) return;
    this.#look.color = color;
    this.arrange();
  }

  /** Colour and full width of the line around each letter. */
  get outline(): DigitsOptions['outline'] {
    return this.#look.outline;
  }
  set outline(outline: DigitsOptions['outline']) {
    this.#look.outline = outline;
    this.arrange();
  }

  get textWidth(): number {
    return this.#textWidth;
  }

  protected override arrange(): void {
    const { align = 'left', valign = 'top', spacing = 0 } = this.#options;
    const look = this.gray ? grayLook(this.#look) : this.#look;
    const glyphs = Array.from(String(this.#value), (letter) => glyphOf(letter, look));
    this.#textWidth = glyphs.reduce((sum, glyph) => sum + glyph.width + spacing, 0);
    this.setNaturalSize(this.#textWidth, look.size * LINE_HEIGHT);

    let x = (this.width - this.#textWidth) * alignShare[align];
    const y = (this.height - look.size * LINE_HEIGHT) * alignShare[valign];
    for (const [i, { texture, width, margin }] of glyphs.entries()) {
      const sprite = this.#spriteAt(i);
      sprite.texture = texture;
      sprite.tint = look.outline ? 0xffffff : look.color;
      sprite.position.set(x - margin, y - margin);
      sprite.visible = true;
      x += width + spacing;
    }
    for (let i = glyphs.length; i < this.#sprites.length; i++) this.#sprites[i].visible = false;
  }

  #spriteAt(i: number): Sprite {
    this.#sprites[i] ??= this.addChild(new Sprite({ eventMode: 'none' }));
    return this.#sprites[i];
  }
}

export const digits = (options: DigitsOptions): Blueprint<Digits> => ({ make: () => new Digits(options) });
