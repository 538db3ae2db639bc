import { Box } from './Box';
import type { Cancel } from './Clock';
import type { TextOptions } from './Label';
import type { Blueprint } from './layout';

export interface TextInputOptions extends TextOptions {
  text?: string;
  /** Shown while it is empty. */
  prompt?: string;
  promptColor?: string;
  /** Greatest number of characters. */
  max?: number;
  kind?: 'text' | 'number';
  /** The characters that may be typed, such as `0123456789X`. */
  restrict?: string;
  multiline?: boolean;
}

/** A text field. A tap lays a real input over it, so that every keyboard and input method works. */
export class TextInput extends Box {
  text: string;
  prompt: string;

  constructor(options: TextInputOptions = {}) {
    super(options);
    this.text = options.text ?? '';
    this.prompt = options.prompt ?? '';
  }

  get isEditing(): boolean {
    return false;
  }

  /** Opens the field as a tap on it does. */
  focus(): void {}

  /** Ends editing and keeps the text. */
  blur(): void {}

  onChange(_fn: (text: string) => void): Cancel {
    return () => {};
  }

  onEnter(_fn: (text: string) => void): Cancel {
    return () => {};
  }
}

export const input = (options: TextInputOptions): Blueprint<TextInput> => ({ make: () => new TextInput(options) });
