import { Box } from './Box';
import type { Cancel } from './Clock';
import { engineHooks, guard } from './engineHooks';
import { Label } from './Label';
import type { Blueprint } from './layout';
import { stage } from './Stage';
import type { TextOptions } from './TextControl';
import { fontFamilies, LINE_HEIGHT } from './textLook';

export interface TextInputOptions extends TextOptions {
  text?: string;
  /** Shown while it is empty. */
  prompt?: string;
  promptColor?: string;
  /** Greatest number of characters. */
  max?: number;
  /** `number` takes digits only and asks for the keyboard that has them. */
  kind?: 'text' | 'number';
  /** The characters that may be typed, such as `0123456789X`. */
  restrict?: string;
  multiline?: boolean;
}

type Field = HTMLInputElement | HTMLTextAreaElement;

/** A text field. While it is edited a real input lies over it, so that every keyboard and input method works. */
export class TextInput extends Box {
  readonly #options: TextInputOptions;
  readonly #label: Label;
  readonly #changeListeners = new Set<(text: string) => void>();
  readonly #enterListeners = new Set<(text: string) => void>();
  #text: string;
  #prompt: string;
  #field: Field | undefined;
  #undoResize: Cancel | undefined;
  /** How far the stage has been moved out of the way of the keyboard. */
  #lift = 0;

  constructor(options: TextInputOptions = {}) {
    super({ clip: true, ...options });
    this.#options = options;
    this.#text = options.text ?? '';
    this.#prompt = engineHooks.text(options.prompt ?? '');
    const { size, color, bold, align, multiline, valign = multiline ? 'top' : 'middle' } = options;
    this.#label = new Label({ size, color, bold, align, valign, wrap: multiline });
    this.addChild(this.#label);
    this.onTap(() => this.focus());
    this.arrange();
  }

  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.#text = text;
    if (this.#field && this.#field.value !== text) this.#field.value = text;
    this.#showText();
  }

  get prompt(): string {
    return this.#prompt;
  }
  set prompt(prompt: string) {
    this.#prompt = prompt;
    this.#showText();
  }

  get isEditing(): boolean {
    return this.#field !== undefined;
  }

  /** Hears every change that the player makes, once a composed character is done. */
  onChange(fn: (text: string) => void): Cancel {
    this.#changeListeners.add(fn);
    return () => this.#changeListeners.delete(fn);
  }

  onEnter(fn: (text: string) => void): Cancel {
    this.#enterListeners.add(fn);
    return () => this.#enterListeners.delete(fn);
  }

  /** Opens the field, as a tap on it does. */
  focus(): void {
    if (this.#field || typeof document === 'undefined') return;
    const field = this.#makeField();
    this.#field = field;
    document.body.append(field);
    this.#cover();
    this.#undoResize = stage.onResize(() => this.#cover());
    visualViewport?.addEventListener('resize', this.#keepInSight);
    this.#label.visible = false;
    field.focus({ preventScroll: true });
  }

  /** Ends editing and keeps the text. */
  blur(): void {
    const field = this.#field;
    if (!field) return;
    this.#field = undefined;
    this.#undoResize?.();
    visualViewport?.removeEventListener('resize', this.#keepInSight);
    field.remove();
    this.#lift = 0;
    stage.lift(0);
    if (!this.destroyed) this.#label.visible = true;
  }

  override destroy(): void {
    this.blur();
    super.destroy();
  }

  protected override arrange(): void {
    this.#label.resize(this.width, this.height);
    this.#showText();
  }

  #showText(): void {
    const { color = '#000000', promptColor = '#999999' } = this.#options;
    this.#label.color = this.#text ? color : promptColor;
    this.#label.text = this.#text || this.#prompt;
  }

  #makeField(): Field {
    const { max, multiline, kind, align = 'left', size = 24, color = '#000000', bold } = this.#options;
    const field = document.createElement(multiline ? 'textarea' : 'input');
    field.name = this.label;
    field.value = this.#text;
    field.autocomplete = 'off';
    // Phones would begin an account's name or a gift code with a capital, or make another word of it.
    field.autocapitalize = 'off';
    field.setAttribute('autocorrect', 'off');
    if (max) field.maxLength = max;
    if (kind === 'number') field.inputMode = 'numeric';
    Object.assign(field.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      boxSizing: 'border-box',
      transformOrigin: '0 0',
      margin: '0',
      padding: '0',
      border: 'none',
      outline: 'none',
      resize: 'none',
      background: 'none',
      // A page that forbids selecting text would otherwise forbid typing too, in some browsers.
      userSelect: 'text',
      webkitUserSelect: 'text',
      color,
      font: `${bold ? 900 : 500} ${size}px/${LINE_HEIGHT} ${fontFamilies.join(',')}`,
      textAlign: align,
    });
    const take = () => this.#take(field);
    field.addEventListener('input', (event) => {
      if (!(event as InputEvent).isComposing) take();
    });
    field.addEventListener('compositionend', take);
    field.addEventListener('blur', () => this.blur());
    field.addEventListener('keydown', (event) => {
      const { key, keyCode, isComposing } = event as KeyboardEvent;
      // While a character is composed, Enter chooses it. Safari tells so by this code alone.
      if (key !== 'Enter' || isComposing || keyCode === 229 || multiline) return;
      field.blur();
      for (const fn of this.#enterListeners) guard(() => fn(this.#text));
    });
    return field;
  }

  #take(field: Field): void {
    const { kind, restrict = kind === 'number' ? '0123456789' : undefined } = this.#options;
    const text = restrict === undefined ? field.value : [...field.value].filter((c) => restrict.includes(c)).join('');
    if (text !== field.value) field.value = text;
    if (text === this.#text) return;
    this.text = text;
    for (const fn of this.#changeListeners) guard(() => fn(text));
  }

  /** Lays the real input over this control. */
  #cover(): void {
    const canvas = stage.renderer?.canvas as HTMLCanvasElement | undefined;
    if (!this.#field || !canvas) return;
    const { left, top } = canvas.getBoundingClientRect();
    // Worked out anew, since the field may open before its screen has been drawn for the first time.
    const { a, b, c, d, tx, ty } = this.getGlobalTransform();
    this.#field.style.width = `${this.width}px`;
    this.#field.style.height = `${this.height}px`;
    this.#field.style.transform = `translate(${left}px,${top}px) scale(${stage.clientScale}) matrix(${a},${b},${c},${d},${tx},${ty})`;
  }

  /** Lifts the stage where the keyboard would cover the field. */
  readonly #keepInSight = (): void => {
    if (!this.#field || !visualViewport) return;
    const { offsetTop, height } = visualViewport;
    const covered = this.#field.getBoundingClientRect().bottom - offsetTop - height;
    if (covered <= 0) return;
    this.#lift += covered;
    stage.lift(this.#lift);
    this.#cover();
  };
}

/** Takes away the real input, which lies over everything on the stage, and keeps its text. */
export function endTyping(): void {
  const field = globalThis.document?.activeElement;
  if (field?.matches('input, textarea')) (field as Field).blur();
}

export const input = (options: TextInputOptions): Blueprint<TextInput> => ({ make: () => new TextInput(options) });
