import { type At, Box } from './Box';
import type { Cancel } from './Clock';
import { type Blueprint, blueprint, type Children, type With } from './layout';

export interface ScrollerOptions extends At {
  /** Size of what is scrolled; without it the content's own. */
  contentWidth?: number;
  contentHeight?: number;
  axis?: 'both' | 'x' | 'y';
}

/** A window on a larger area, moved by the finger. */
export class Scroller extends Box {
  readonly content = new Box();
  scrollX = 0;
  scrollY = 0;

  constructor(readonly options: ScrollerOptions = {}) {
    super(options);
  }

  get maxX(): number {
    return 0;
  }

  get maxY(): number {
    return 0;
  }

  scrollTo(_x: number, _y: number, _ms?: number): void {}

  onScroll(_fn: () => void): Cancel {
    return () => {};
  }
}

export const scroller = <C extends Children = Record<never, never>>(
  options: ScrollerOptions,
  children?: C,
): Blueprint<With<Scroller, C>> => blueprint(() => new Scroller(options), children);
