import type { At, PointerHandler } from './Box';
import { type Cancel, clock } from './Clock';
import { ease } from './ease';
import { engineHooks } from './engineHooks';
import { Image } from './Image';
import { type Blueprint, blueprint, type Children, type With } from './layout';

const PRESSED_SCALE = 1.08;
const PRESS_MS = 100;
const RELEASE_MS = 200;

export interface ButtonOptions extends At {
  skin?: string;
  /** Picture while it is selected. */
  selectedSkin?: string;
  selected?: boolean;
  /** Gray and deaf. A button that is only `gray` still takes taps, to say why it can't be used. */
  disabled?: boolean;
  /** File of its sound; null for none, nothing for the usual one. */
  sound?: string | null;
}

/** A picture that answers to the finger with movement and sound. What stands on it moves with it. */
export class Button extends Image {
  sound: string | null | undefined;
  #plainSkin: string;
  readonly #selectedSkin: string | undefined;
  #selected = false;
  #disabled = false;
  /** Scale at rest, taken when the button is put into its place. */
  #restX = 1;
  #restY = 1;
  #isPressed = false;

  constructor(options: ButtonOptions = {}) {
    super(options);
    this.sound = options.sound;
    this.#plainSkin = options.skin ?? '';
    this.#selectedSkin = options.selectedSkin;
    this.selected = options.selected ?? false;
    this.disabled = options.disabled ?? false;
    this.tappable = options.tap ?? true;
    this.on('added', this.keepScale, this);
    this.onPress(() => this.press());
    this.onRelease(() => this.release());
  }

  override onTap(fn: PointerHandler): Cancel {
    return super.onTap((pointer) => {
      if (!this.#disabled) fn(pointer);
    });
  }

  get selected(): boolean {
    return this.#selected;
  }
  set selected(selected: boolean) {
    if (selected === this.#selected) return;
    this.#selected = selected;
    if (this.#selectedSkin === undefined) return;
    if (selected) this.#plainSkin = this.skin;
    this.skin = selected ? this.#selectedSkin : this.#plainSkin;
  }

  get disabled(): boolean {
    return this.#disabled;
  }
  set disabled(disabled: boolean) {
    if (disabled === this.#disabled) return;
    this.#disabled = disabled;
    this.gray = disabled;
  }

  /** Takes the present scale for the one it returns to after a press. */
  keepScale(): void {
    this.#restX = this.scaleX;
    this.#restY = this.scaleY;
  }

  protected press(): void {
    if (this.#isPressed || this.#disabled) return;
    this.#isPressed = true;
    this.#scaleTo(PRESSED_SCALE, PRESS_MS);
    if (this.sound !== null) engineHooks.buttonSound(this.sound);
  }

  protected release(): void {
    this.#scaleTo(1, RELEASE_MS, () => {
      this.#isPressed = false;
      this.origin.set(0, 0);
    });
  }

  #scaleTo(factor: number, ms: number, onEnd?: () => void): void {
    const goal = { scaleX: this.#restX * factor, scaleY: this.#restY * factor };
    const onUpdate = () => this.#holdMiddle();
    clock.tween(this, goal, { ms, ease: onEnd ? ease.backOut(10) : ease.linear, onUpdate, onEnd });
  }

  /** Lets the button grow from its middle, whatever point it is placed by, without touching x and y. */
  #holdMiddle(): void {
    const { width, height, anchorX, anchorY } = this;
    this.pivot.set(
      width * (0.5 - (0.5 - anchorX) * (this.#restX / (this.scaleX || 1))),
      height * (0.5 - (0.5 - anchorY) * (this.#restY / (this.scaleY || 1))),
    );
  }
}

export const button = <C extends Children = Record<never, never>>(
  options: ButtonOptions,
  children?: C,
): Blueprint<With<Button, C>> => blueprint(() => new Button(options), children);
