import { type At, Box } from './Box';
import type { Blueprint } from './layout';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

export interface TextOptions extends At {
  size?: number;
  color?: string;
  bold?: boolean;
  /** Colour and full width of the line around each letter. */
  outline?: readonly [color: string, width: number];
  align?: Align;
  valign?: VerticalAlign;
}

export interface LabelOptions extends TextOptions {
  text?: string;
  /** Breaks lines at the control's width. */
  wrap?: boolean;
  /** Distance from line to line in pixels. */
  lineHeight?: number;
  /** Room between letters. */
  spacing?: number;
  /** Makes the letters smaller until the text fits into the control. */
  shrink?: boolean;
  /** A line through the text, for old prices. */
  strike?: boolean;
}

/** A text of one look. Its size is right as soon as the text is set. For numbers that keep changing use `Digits`. */
export class Label extends Box {
  text: string;
  color: string;
  size: number;

  constructor(options: LabelOptions = {}) {
    super(options);
    this.text = options.text ?? '';
    this.color = options.color ?? '#000000';
    this.size = options.size ?? 24;
  }

  get textWidth(): number {
    return 0;
  }

  get textHeight(): number {
    return 0;
  }
}

export const label = (options: LabelOptions): Blueprint<Label> => ({ make: () => new Label(options) });
