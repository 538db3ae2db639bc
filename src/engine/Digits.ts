import { Box } from './Box';
import type { TextOptions } from './Label';
import type { Blueprint } from './layout';

export interface DigitsOptions extends TextOptions {
  value?: string | number;
  /** Room between letters. */
  spacing?: number;
}

/** A short text of digits, signs and Latin letters that may change every frame at no cost. */
export class Digits extends Box {
  value: string | number;
  color: string;

  constructor(options: DigitsOptions = {}) {
    super(options);
    this.value = options.value ?? '';
    this.color = options.color ?? '#000000';
  }
}

export const digits = (options: DigitsOptions): Blueprint<Digits> => ({ make: () => new Digits(options) });
