import { type At, Box } from './Box';
import type { Cancel } from './Clock';
import { guard } from './engineHooks';
import { type Axis, FingerScroll } from './FingerScroll';
import { type Blueprint, blueprint, type Children, type With } from './layout';

export interface ScrollerOptions extends At {
  /** Size of what is scrolled. Without it, it reaches to the far edges of the children. */
  contentWidth?: number;
  contentHeight?: number;
  axis?: Axis | 'both';
}

/** A window on a larger area, moved by the finger. Put children into `inside`. */
export class Scroller extends Box {
  /** Size of what is scrolled; undefined measures the children. */
  contentWidth: number | undefined;
  contentHeight: number | undefined;
  readonly #inside = new Box();
  readonly #finger: FingerScroll;
  readonly #listeners = new Set<() => void>();

  constructor(options: ScrollerOptions = {}) {
    super({ clip: true, ...options });
    const { axis = 'both', contentWidth, contentHeight } = options;
    this.contentWidth = contentWidth;
    this.contentHeight = contentHeight;
    this.addChild(this.#inside);
    this.#finger = new FingerScroll(this, {
      axes: axis === 'both' ? ['x', 'y'] : [axis],
      max: (name) => (name === 'x' ? this.maxX : this.maxY),
      moved: () => this.#move(),
    });
  }

  override get inside(): Box {
    return this.#inside;
  }

  get scrollX(): number {
    return this.#finger.x.position;
  }
  set scrollX(x: number) {
    this.#finger.moveTo({ x });
  }

  get scrollY(): number {
    return this.#finger.y.position;
  }
  set scrollY(y: number) {
    this.#finger.moveTo({ y });
  }

  get maxX(): number {
    return Math.max(0, (this.contentWidth ?? this.#reach('x')) - this.width);
  }

  get maxY(): number {
    return Math.max(0, (this.contentHeight ?? this.#reach('y')) - this.height);
  }

  /** False while the finger shall not move it. */
  get isDraggable(): boolean {
    return this.#finger.isEnabled;
  }
  set isDraggable(isDraggable: boolean) {
    this.#finger.isEnabled = isDraggable;
  }

  /** Goes there at once or within `ms`. */
  scrollTo(x: number, y: number, ms = 0): void {
    this.#finger.moveTo({ x, y }, ms);
  }

  stopScrolling(): void {
    this.#finger.stop();
  }

  onScroll(fn: () => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  #move(): void {
    this.#inside.position.set(-this.scrollX, -this.scrollY);
    for (const fn of this.#listeners) guard(fn);
  }

  #reach(axis: Axis): number {
    const size = axis === 'x' ? 'width' : 'height';
    return Math.max(
      0,
      ...this.#inside.children.map((child) => child[axis] + (child[size] - child.pivot[axis]) * child.scale[axis]),
    );
  }
}

export const scroller = <C extends Children = Record<never, never>>(
  options: ScrollerOptions,
  children?: C,
): Blueprint<With<Scroller, C>> => blueprint(() => new Scroller(options), children);
