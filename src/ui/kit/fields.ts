/*
 * Supplies the form parts a player works with: a text field, a tick box and a sliding switch. The
 * field splits its options between the well and the TextInput inside it. The other two share
 * Choice, which holds the on or off state, flips it on a tap and calls the listeners, and leaves
 * the drawing to each subclass's show().
 */
import { surfaces } from '#art/kit/surfaces';
import { colours } from '#art/kit/tones';
import {
  type At,
  Box,
  blueprint,
  type Cancel,
  clock,
  ease,
  Image,
  Label,
  TextInput,
  type TextInputOptions,
} from '#engine';
import { letters } from './letters';
import { Surface } from './Surface';

/** A text field in a sand well: `txtInput: field({ x: 231, y: 862, w: 270, h: 64, prompt: '请输入兑换码' })`. */
class Field extends Surface {
  readonly input: TextInput;
  readonly #focus: Surface;

  constructor({ x, y, w = 360, h = 72, anchor, order, visible, name, ...options }: TextInputOptions) {
    super(surfaces.well, { x, y, w, h, anchor, order, visible, name });
    // Callers may override what stands above the spread, such as size and colours, but not the
    // place, width and name below it, which fit the input into the well with 20 free on each side.
    this.input = new TextInput({
      size: 26,
      color: colours.ink,
      promptColor: colours.prompt,
      valign: 'middle',
      ...options,
      x: 20,
      w: w - 40,
      h,
      name: 'input',
    });
    this.#focus = new Surface(surfaces.focus, { w, h, visible: false });
    this.addChild(this.#focus, this.input);
    clock.everyFrame(() => {
      this.#focus.visible = this.input.isEditing;
    }, this);
  }

  get text(): string {
    return this.input.text;
  }
  set text(text: string) {
    this.input.text = text;
  }
}

export const field = (options: TextInputOptions) => blueprint(() => new Field(options));

interface ChoiceOptions extends At {
  isOn?: boolean;
}

/** Something that is on or off and changes with a tap. */
abstract class Choice extends Box {
  readonly #listeners = new Set<(isOn: boolean) => void>();
  #isOn: boolean;

  constructor({ isOn = false, ...at }: ChoiceOptions) {
    super(at);
    // Written to the field, not through the setter: that would call show() before the subclass has
    // made its images, and reading a private field that early throws. Each subclass calls show()
    // itself once its children are added.
    this.#isOn = isOn;
    this.onTap(() => {
      // The setter redraws before the listeners hear. Setting isOn from code redraws too, but
      // tells nobody.
      this.isOn = !this.#isOn;
      for (const fn of [...this.#listeners]) fn(this.#isOn);
    });
  }

  get isOn(): boolean {
    return this.#isOn;
  }
  set isOn(isOn: boolean) {
    this.#isOn = isOn;
    this.show(isOn);
  }

  /** Hears what the player chose. */
  onChange(fn: (isOn: boolean) => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  protected abstract show(isOn: boolean): void;
}

/** A box with a tick and a word behind it. */
class CheckBox extends Choice {
  readonly #box = new Image({ x: -4, y: -3 });

  constructor({ text = '', ...options }: ChoiceOptions & { text?: string }) {
    super({ w: 140, h: 46, touch: 12, ...options });
    const word = new Label({ ...letters.name, size: 26, text, x: 56, h: 46, valign: 'middle', name: 'text' });
    this.addChild(this.#box, word);
    this.show(this.isOn);
  }

  protected show(isOn: boolean): void {
    this.#box.skin = isOn ? 'preLoading/check-on.png' : 'preLoading/check-off.png';
  }
}

export const checkBox = (options: ChoiceOptions & { text?: string }) => blueprint(() => new CheckBox(options));

/** A switch of 92 x 44. */
export class Switch extends Choice {
  readonly #track = new Image();
  readonly #knob = new Image({ skin: 'preLoading/knob.png', y: 22, anchor: [0.5, 0.46] });

  constructor(options: ChoiceOptions) {
    super({ w: 92, h: 44, touch: 18, ...options });
    this.addChild(this.#track, this.#knob);
    this.show(this.isOn);
    // Sets the first place directly, so that a new switch doesn't rely on the slide which show()
    // has just begun.
    this.#knob.x = this.#end;
  }

  get #end(): number {
    // Both places lie 23 from an end of the 92 wide track.
    return this.isOn ? 69 : 23;
  }

  protected show(isOn: boolean): void {
    this.#track.skin = isOn ? 'preLoading/switch-on.png' : 'preLoading/switch-off.png';
    void clock.tween(this.#knob, { x: this.#end }, { ms: 160, ease: ease.cubicOut });
  }
}

export const toggle = (options: ChoiceOptions) => blueprint(() => new Switch(options));
