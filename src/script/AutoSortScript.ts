import { type At, Box, blueprint, type Children, clock } from '#engine';

export interface AutoSortOptions extends At {
  direction: 'up2down' | 'down2up' | 'right2left' | 'left2right';
  /** Step from one visible child to the next. */
  distance: number;
  /** Where the first visible child stands. */
  defalut_pos?: number;
}

const INTERVAL_MS = 100;

interface Place {
  x: number;
  y: number;
}

/** A row or column of icons that stays packed: hidden ones take no room, and the others close up. */
export class AutoSortScript extends Box {
  /** Where the first visible children stand instead, when something is in the way of a straight line. */
  detour: readonly Place[] = [];
  private readonly axis: 'x' | 'y';
  private readonly step: number;
  private readonly start: number;
  private isFirst = true;
  /** Where each child stands or is on its way to. */
  private readonly places = new WeakMap<object, Place>();

  constructor({ direction, distance, defalut_pos = 0, ...at }: AutoSortOptions) {
    super(at);
    this.axis = direction === 'up2down' || direction === 'down2up' ? 'y' : 'x';
    this.step = direction === 'up2down' || direction === 'left2right' ? distance : -distance;
    this.start = defalut_pos;
    // The children come after the box, so the first pass waits for the next frame.
    clock.nextFrame(() => this.sort(), this);
    clock.every(INTERVAL_MS, () => this.sort(), this);
  }

  private sort(): void {
    let index = 0;
    for (const child of this.children) {
      if (!child.visible) continue;
      const place = this.placeOf(index++);
      const { x, y } = this.places.get(child) ?? {};
      if (this.isFirst) Object.assign(child, place);
      else if (x !== place.x || y !== place.y) void clock.tween(child, { ...place }, { ms: INTERVAL_MS });
      this.places.set(child, place);
    }
    this.isFirst = false;
  }

  private placeOf(index: number): Place {
    const along = this.start + index * this.step;
    return this.detour[index] ?? (this.axis === 'x' ? { x: along, y: 0 } : { x: 0, y: along });
  }
}

/** `sortImgTop: autoSort({ direction: 'right2left', distance: 94 }, { iconMail: button({ ... }) })` */
export const autoSort = <C extends Children = Record<never, never>>(options: AutoSortOptions, children?: C) =>
  blueprint(() => new AutoSortScript(options), children);
