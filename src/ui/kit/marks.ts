import { badgeSurface, type badgeTones, surfaces } from '#art/kit/surfaces';
import { tones } from '#art/kit/tones';
import { type At, Box, Button, blueprint, Image, image, Label } from '#engine';
import { Surface } from './Surface';

export type BadgeTone = (typeof badgeTones)[number];

export interface BadgeOptions extends At {
  text?: string;
  tone?: BadgeTone;
  size?: number;
}

/** A small coloured pill with a word, centred at its x and y. */
export class Badge extends Box {
  readonly #pill: Surface;
  readonly #label: Label;
  #tone: BadgeTone;

  constructor({ text = '', tone = 'coral', size = 22, ...at }: BadgeOptions = {}) {
    super({ anchor: [0.5, 0.5], ...at });
    this.#tone = tone;
    this.#pill = new Surface(badgeSurface(tone));
    this.#label = new Label({
      text,
      size,
      color: '#FFFFFF',
      bold: true,
      outline: [tones[tone].outline, size * 0.2],
      anchor: [0.5, 0.5],
      name: 'text',
    });
    this.addChild(this.#pill, this.#label);
    this.#lay();
  }

  get text(): string {
    return this.#label.text;
  }
  set text(text: string) {
    this.#label.text = text;
    this.#lay();
  }

  get tone(): BadgeTone {
    return this.#tone;
  }
  set tone(tone: BadgeTone) {
    this.#tone = tone;
    this.#pill.art = badgeSurface(tone);
    this.#label.outline = [tones[tone].outline, this.#label.size * 0.2];
  }

  #lay(): void {
    const height = this.#label.size + 13;
    const width = Math.max(height, this.#label.textWidth + 24);
    this.resize(width, height);
    this.#pill.resize(width, height);
    this.#label.place({ x: width / 2, y: height / 2 });
  }
}

/** `badge({ x: 42, y: 8, text: 'Lv.3', tone: 'sky' })`, centred there. */
export const badge = (options: BadgeOptions) => blueprint(() => new Badge(options));

/** The red dot on something's shoulder, centred at x and y; with a `count` it shows the number. */
export class RedDot extends Box {
  readonly #dot = new Image({ skin: 'preLoading/dot.png', anchor: [0.5, 0.45], x: 12, y: 12 });
  readonly #pill = new Surface(surfaces.number, { visible: false });
  readonly #label = new Label({ size: 22, color: '#FFFFFF', bold: true, anchor: [0.5, 0.5] });

  constructor({ count, ...at }: At & { count?: number | string } = {}) {
    super({ w: 24, h: 24, anchor: [0.5, 0.5], ...at });
    this.addChild(this.#dot, this.#pill, this.#label);
    if (count !== undefined) this.count = count;
  }

  /** A number or "!"; an empty text gives the plain dot back. */
  set count(count: number | string) {
    this.#label.text = String(count);
    const isPlain = this.#label.text === '';
    this.#dot.visible = isPlain;
    this.#pill.visible = !isPlain;
    const width = Math.max(34, this.#label.textWidth + 18);
    this.#pill.place({ x: 12 - width / 2, y: -5, w: width, h: 34 });
    this.#label.place({ x: 12, y: 12 });
  }
}

export const redDot = (options: At & { count?: number | string } = {}) => blueprint(() => new RedDot(options));

/** The cross that closes a screen, centred at x and y. */
export const closeCross = (at: At = {}) =>
  blueprint(() => new Button({ skin: 'preLoading/close.png', anchor: [0.5, 0.46], touch: 4, ...at }));

/** The way back to the screen before, centred at x and y. */
export const backButton = (at: At = {}) =>
  blueprint(() => new Button({ skin: 'preLoading/back.png', anchor: [0.5, 0.46], ...at }));

/** "It's yours": a white tick on mint, centred at x and y. */
export const ownedMark = (at: At = {}) =>
  image({ skin: 'preLoading/owned.png', anchor: [0.5, 0.46], w: 33.7, h: 35.2, ...at });

/** A pale plate with a tick, for what is in use or finished. */
class DonePlate extends Surface {
  readonly #tick = new Image({ skin: 'preLoading/tick.png', anchor: [0.5, 0.5] });
  readonly #label: Label;

  constructor({ text = '', size = 27, ...at }: At & { text?: string; size?: number }) {
    super(surfaces.done, { w: 184, h: 64, ...at });
    this.#label = new Label({ text, size, color: tones.mint.text, bold: true, anchor: [0, 0.5], name: 'text' });
    this.addChild(this.#tick, this.#label);
    this.text = this.#label.text;
  }

  set text(text: string) {
    this.#label.text = text;
    const left = (this.width - this.#label.textWidth - 38) / 2;
    this.#tick.place({ x: left + 15, y: this.height / 2 });
    this.#label.place({ x: left + 38, y: this.height / 2 });
  }
}

export const donePlate = (options: At & { text?: string; size?: number }) => blueprint(() => new DonePlate(options));

/** Dark veil with a lock over something that isn't open yet. */
class Locked extends Surface {
  constructor({ lock, ...at }: At & { lock?: number }) {
    super(surfaces.cover, at);
    const side = lock ?? Math.min(this.width, this.height) * 0.5;
    this.addChild(
      new Image({
        skin: 'icon/locked.png',
        x: this.width / 2,
        y: this.height / 2,
        w: side,
        h: side,
        anchor: [0.5, 0.5],
      }),
    );
  }
}

export const locked = (options: At & { lock?: number }) => blueprint(() => new Locked(options));
