import type { At } from './Box';
import { Image } from './Image';
import { blueprint, type Children } from './layout';

export interface ButtonOptions extends At {
  skin?: string;
  /** Picture while it is selected. */
  selectedSkin?: string;
  selected?: boolean;
  /** Grey and deaf. For a grey button that still takes taps use `gray`. */
  disabled?: boolean;
  gray?: boolean;
  /** Path of its sound; null for none, nothing for the usual one. */
  sound?: string | null;
}

/** A picture that gives way under the finger. What stands on it moves with it. */
export class Button extends Image {
  sound: string | null | undefined;
  disabled = false;
  selected = false;

  constructor(options: ButtonOptions = {}) {
    super(options);
    this.sound = options.sound;
    this.disabled = options.disabled ?? false;
    this.selected = options.selected ?? false;
  }
}

export const button = <C extends Children = Record<never, never>>(options: ButtonOptions, children?: C) =>
  blueprint(() => new Button(options), children);
