import { badgeSurface } from '#art/kit/surfaces';
import { tones } from '#art/kit/tones';
import { type At, Box, blueprint, Digits } from '#engine';
import type { BadgeTone } from './marks';
import { Surface } from './Surface';

export interface TimePillOptions extends At {
  value?: string;
  tone?: BadgeTone;
  size?: number;
}

/** A small pill with a time that runs, centred at its x and y. */
export class TimePill extends Box {
  readonly #pill: Surface;
  readonly #digits: Digits;
  readonly #height: number;

  constructor({ value = '', tone = 'coral', size = 20, ...at }: TimePillOptions = {}) {
    super({ anchor: [0.5, 0.5], ...at });
    this.#height = size + 13;
    this.#pill = new Surface(badgeSurface(tone));
    this.#digits = new Digits({
      value,
      size,
      color: '#FFFFFF',
      outline: [tones[tone].outline, size * 0.2],
      valign: 'middle',
      align: 'center',
      name: 'time',
    });
    this.addChild(this.#pill, this.#digits);
    this.#lay();
  }

  get value(): string {
    return String(this.#digits.value);
  }
  set value(value: string) {
    const length = this.value.length;
    this.#digits.value = value;
    if (value.length !== length) this.#lay();
  }

  /** Only for another number of letters: a pill that changed with each second would tremble. */
  #lay(): void {
    this.resize(this.#digits.textWidth + 24, this.#height);
    this.#pill.resize(this.width, this.height);
    this.#digits.resize(this.width, this.height);
  }
}

export const timePill = (options: TimePillOptions) => blueprint(() => new TimePill(options));
