import { Box } from './Box';
import type { TextOptions } from './Label';
import type { Blueprint } from './layout';

export interface RichTextOptions extends TextOptions {
  html?: string;
  /** Breaks lines at the control's width. */
  wrap?: boolean;
  /** Room between lines. */
  leading?: number;
}

/**
 * A text with marks: `<span color="#f00" style="font-size:30">`, `<b>`, `<s>`, `<br/>`, `&nbsp;` and
 * `<img src='home/coin.png' width="35" height="35"/>`.
 */
export class RichText extends Box {
  html: string;

  constructor(options: RichTextOptions = {}) {
    super(options);
    this.html = options.html ?? '';
  }

  get contentWidth(): number {
    return 0;
  }

  get contentHeight(): number {
    return 0;
  }

  /** Number of letters and pictures. */
  get length(): number {
    return 0;
  }

  /** Shows the first `count` letters and pictures; nothing moves when more follow. */
  showFirst(_count: number): void {}
}

export const rich = (options: RichTextOptions): Blueprint<RichText> => ({ make: () => new RichText(options) });
