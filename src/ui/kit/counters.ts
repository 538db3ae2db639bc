import { barSurface, type barTones, surfaces } from '#art/kit/surfaces';
import { colours, tones } from '#art/kit/tones';
import { type At, blueprint, Digits, Image } from '#engine';
import { Surface } from './Surface';

export interface CounterOptions extends At {
  skin?: string;
  value?: string | number;
  size?: number;
  /** With a plus at its end, where a tap leads to more. */
  plus?: boolean;
  /** Name of the number, where somebody looks for it. */
  valueName?: string;
}

/** How much one has of something: icon, then number. */
class Counter extends Surface {
  readonly #number: Digits;

  constructor({ skin = '', value = '', size = 26, plus = false, valueName = 'value', ...at }: CounterOptions) {
    super(surfaces.counter, { w: 172, h: 48, ...at });
    const right = plus ? 50 : 18;
    this.addChild(
      new Image({ skin, x: 20, y: this.height / 2, w: this.height * 1.16, h: this.height * 1.16, anchor: [0.5, 0.5] }),
    );
    this.#number = new Digits({
      value,
      size,
      color: colours.ink,
      bold: true,
      align: 'right',
      valign: 'middle',
      x: 50,
      w: this.width - 50 - right,
      h: this.height,
      name: valueName,
    });
    this.addChild(this.#number);
    if (plus) {
      const sign = new Image({
        skin: 'preLoading/plus.png',
        x: this.width - 25,
        y: this.height / 2,
        anchor: [0.5, 0.48],
      });
      this.addChild(sign);
    }
  }

  get value(): string | number {
    return this.#number.value;
  }
  set value(value: string | number) {
    this.#number.value = value;
  }
}

/** `counter({ x: 24, y: 24, skin: 'home/zjm_icon_06.png', value: '12.68a' })` */
export const counter = (options: CounterOptions) => blueprint(() => new Counter(options));

export interface BarOptions extends At {
  tone?: (typeof barTones)[number];
  /** Full share, 0 to 1. */
  value?: number;
  /** Written in the middle. */
  text?: string;
  textSize?: number;
}

/** A bar that fills from the left. */
export class Bar extends Surface {
  readonly #fill: Surface;
  readonly #text: Digits;
  #tone: NonNullable<BarOptions['tone']>;
  #value: number;

  constructor({ tone = 'mint', value = 0, text = '', textSize, ...at }: BarOptions) {
    super(surfaces.track, { h: 28, ...at });
    this.#tone = tone;
    this.#value = value;
    this.#fill = new Surface(barSurface(tone));
    const size = textSize ?? this.height * 0.68;
    this.#text = new Digits({
      value: text,
      size,
      color: '#FFFFFF',
      bold: true,
      outline: [tones[tone].outline, size * 0.22],
      align: 'center',
      valign: 'middle',
      w: this.width,
      h: this.height,
      name: 'text',
    });
    this.addChild(this.#fill, this.#text);
    this.#show();
  }

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = value;
    this.#show();
  }

  set text(text: string) {
    this.#text.value = text;
  }

  get tone(): NonNullable<BarOptions['tone']> {
    return this.#tone;
  }
  set tone(tone: NonNullable<BarOptions['tone']>) {
    this.#tone = tone;
    this.#fill.art = barSurface(tone);
  }

  #show(): void {
    const inset = this.height * 0.107;
    const height = this.height - inset * 2;
    const share = Math.min(1, Math.max(0, this.#value));
    this.#fill.visible = share > 0;
    // Shorter than high it would no longer be round.
    this.#fill.place({ x: inset, y: inset, w: Math.max(height, (this.width - inset * 2) * share), h: height });
  }
}

/** `bar({ x: 92, y: 2, w: 167, h: 26, tone: 'rose', value: 0.4, text: '40/100' })` */
export const bar = (options: BarOptions) => blueprint(() => new Bar(options));
