import { Sprite } from 'pixi.js';
import { glyphOf } from './glyphs';
import type { Blueprint } from './layout';
import { alignShare, TextControl, type TextOptions } from './TextControl';
import { grayLook, LINE_HEIGHT } from './textLook';

export interface DigitsOptions extends TextOptions {
  value?: string | number;
  /** Room between letters. */
  spacing?: number;
}

/** A short line of digits, signs and Latin letters that may change every frame. */
export class Digits extends TextControl {
  readonly #options: DigitsOptions;
  readonly #sprites: Sprite[] = [];
  #value: string | number;
  #textWidth = 0;

  constructor(options: DigitsOptions = {}) {
    super({ bold: true, ...options });
    this.#options = options;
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

  get textWidth(): number {
    return this.#textWidth;
  }

  protected override arrange(): void {
    const { align = 'left', valign = 'top', spacing = 0 } = this.#options;
    const look = this.gray ? grayLook(this.look) : this.look;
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
