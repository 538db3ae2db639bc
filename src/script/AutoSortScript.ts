import { type At, Box, blueprint, type Children, clock } from '#engine';

export interface AutoSortOptions extends At {
  direction: 'up2down' | 'down2up' | 'right2left' | 'left2right';
  /** Step from one visible child to the next. */
  distance: number;
  /** Where the first visible child stands. */
  defalut_pos?: number;
}

const INTERVAL_MS = 100;

/** A row or column of icons that stays packed: hidden ones take no room, and the others close up. */
export class AutoSortScript extends Box {
  private readonly axis: 'x' | 'y';
  private readonly step: number;
  private readonly start: number;
  private isFirst = true;
  /** Where each child stands or is on its way to. */
  private readonly places = new WeakMap<object, number>();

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
    let place = this.start;
    for (const child of this.children) {
      if (!child.visible) continue;
      if (this.isFirst) child[this.axis] = place;
      else if (this.places.get(child) !== place) void clock.tween(child, { [this.axis]: place }, { ms: INTERVAL_MS });
      this.places.set(child, place);
      place += this.step;
    }
    this.isFirst = false;
  }
}

/** `sortImgTop: autoSort({ direction: 'right2left', distance: 94 }, { iconMail: button({ ... }) })` */
export const autoSort = <C extends Children = Record<never, never>>(options: AutoSortOptions, children?: C) =>
  blueprint(() => new AutoSortScript(options), children);
