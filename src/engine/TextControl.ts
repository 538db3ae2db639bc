import { type At, Box } from './Box';
import type { TextLook } from './textLook';

export type Align = 'left' | 'center' | 'right';
type VerticalAlign = 'top' | 'middle' | 'bottom';

/** Share of the free room that comes before the text. */
export const alignShare = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;

export interface TextOptions extends At {
  size?: number;
  color?: string;
  bold?: boolean;
  /** Colour and full width of the line around each letter. */
  outline?: readonly [color: string, width: number];
  align?: Align;
  valign?: VerticalAlign;
}

export function lookOf({ size = 24, color = '#000000', bold = false, outline }: TextOptions): TextLook {
  return { size, color, bold, outline };
}

/** A control whose whole text has one look. */
export abstract class TextControl extends Box {
  protected readonly look: TextLook;

  constructor(options: TextOptions & Pick<TextLook, 'spacing'>) {
    super(options);
    this.look = { ...lookOf(options), spacing: options.spacing };
  }

  get color(): string {
    return this.look.color;
  }
  set color(color: string) {
    if (color === this.look.color) return;
    this.look.color = color;
    this.arrange();
  }

  /** Colour and full width of the line around each letter. */
  get outline(): TextOptions['outline'] {
    return this.look.outline;
  }
  set outline(outline: TextOptions['outline']) {
    this.look.outline = outline;
    this.arrange();
  }
}
