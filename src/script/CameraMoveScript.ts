import { clock, type Scroller } from '#engine';

const DELAY_MS = 100;
const MOVE_MS = 500;

/** Moves the view of a scrolling panel to a point, as a camera would; at the edges it stops. */
export class CameraMoveScript {
  constructor(protected readonly panel: Scroller) {
    // The player's finger has the last word on where to look.
    panel.onPress(() => clock.cancel(this));
  }

  /** Brings a point of the panel's content to the middle; the handler runs on arrival. */
  movePositionToCenter(x = 375, y = 667, handler: (() => void) | null = null): void {
    const { x: scrollX, y: scrollY } = this.centred(x, y);
    this.panel.stopScrolling();
    const goal = { ms: MOVE_MS, delay: DELAY_MS, owner: this };
    void clock.tween(this.panel, { scrollX, scrollY }, { ...goal, onEnd: () => handler?.() });
  }

  /** Where the panel must be scrolled to so that a point is in the middle. */
  protected centred(x: number, y: number): { x: number; y: number } {
    const { width, height, maxX, maxY } = this.panel;
    return { x: clamp(x - width / 2, maxX), y: clamp(y - height / 2, maxY) };
  }
}

function clamp(value: number, max: number): number {
  return Math.min(Math.max(value, 0), max);
}
