import { type ButtonSize, buttonLips, faceSurface, shadowSurface, solidSurface } from '#art/kit/surfaces';
import { colours, type ToneName, tones } from '#art/kit/tones';
import { Button, type ButtonOptions, clock, ease } from '#engine';
import { Surface } from './Surface';

export interface PressableOptions extends ButtonOptions {
  tone?: ToneName;
  /** Width of a white rim, for what stands on the picture of a room. */
  rim?: number;
}

/** What is left of the lip while a finger is down. */
const LIP_LEFT = 3;

/** The body of everything that can be pressed: its face goes down onto its lip, with all that stands on it. */
export class Pressable extends Button {
  protected readonly size: ButtonSize;
  readonly #lip: Surface;
  readonly #face: Surface;
  readonly #still: ReadonlySet<unknown>;
  #tone: ToneName;
  #depth = 0;

  constructor({ tone = 'honey', rim = 0, ...options }: PressableOptions) {
    super(options);
    this.#tone = tone;
    this.size = this.height >= 72 ? 'large' : 'small';
    const shadow = new Surface(shadowSurface(this.size));
    const edge = new Surface(solidSurface(this.size));
    edge.visible = rim > 0;
    edge.tint = colours.white;
    this.#lip = new Surface(solidSurface(this.size));
    this.#face = new Surface(faceSurface(tone, this.size));
    this.#still = new Set([shadow, edge, this.#lip]);
    this.addChild(shadow, edge, this.#lip, this.#face);
    for (const part of [shadow, edge]) {
      part.place({ x: -rim, y: -rim, w: this.width + rim * 2, h: this.height + rim * 2 });
    }
    this.#colour();
    this.#spread();
  }

  get tone(): ToneName {
    return this.#tone;
  }
  set tone(tone: ToneName) {
    if (tone === this.#tone) return;
    this.#tone = tone;
    this.#colour();
    this.toneChanged();
  }

  protected override press(): void {
    super.press();
    if (!this.disabled) this.#sink(this.#lipHeight - LIP_LEFT, 80);
  }

  protected override release(): void {
    super.release();
    this.#sink(0, 160);
  }

  /** Middle of the face, which is where captions stand. */
  protected get faceMiddle(): number {
    return (this.height - this.#lipHeight) / 2;
  }

  protected toneChanged(): void {}

  get #lipHeight(): number {
    return (buttonLips[this.size] * this.height) / (this.size === 'large' ? 92 : 60);
  }

  #colour(): void {
    this.#lip.tint = tones[this.#tone].lip;
    this.#face.art = faceSurface(this.#tone, this.size);
  }

  #spread(): void {
    this.#lip.resize(this.width, this.height);
    this.#face.resize(this.width, this.height - this.#lipHeight);
  }

  get depth(): number {
    return this.#depth;
  }
  set depth(depth: number) {
    const way = depth - this.#depth;
    this.#depth = depth;
    for (const child of this.children) if (!this.#still.has(child)) child.y += way;
  }

  #sink(depth: number, ms: number): void {
    void clock.tween<Pressable>(this, { depth }, { ms, ease: depth ? ease.linear : ease.backOut(2) });
  }
}
