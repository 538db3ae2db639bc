import { type Area, Box, Shape } from '#engine';
import { fitToScreen } from '#script/fitToScreen';
import { colours } from '#ui/kit';

const DARKNESS = 0.64;
const RIM = 5;
const RADIUS = 34;

/** Darkens the screen except for a window on what the guide points at. Taps only get through an open window. */
export class GuideMask extends Box {
  private readonly dark = new Shape();
  private readonly rim = new Shape();
  private window?: Area;
  private isOpen = false;

  constructor() {
    super({ tap: true });
    this.addChild(this.dark, this.rim);
    this.takesTapAt = (x, y) => !(this.isOpen && this.window && isWithin(this.window, x, y));
    fitToScreen(this, (width, height) => {
      this.resize(width, height);
      this.draw();
    });
  }

  /** Shows a window in the screen's coordinates, or none. */
  showWindow(window?: Area, isOpen = false): void {
    this.window = window;
    this.isOpen = isOpen;
    this.draw();
  }

  set isClear(isClear: boolean) {
    this.dark.alpha = isClear ? 0 : 1;
  }

  private draw(): void {
    const dark = this.dark.pen.clear();
    const rim = this.rim.pen.clear();
    const window = this.window && this.inSight(this.window);
    const isWholeScreen = window?.width === this.width - 2 * RIM && window.height === this.height - 2 * RIM;
    if (isWholeScreen) return;
    dark.rect(0, 0, this.width, this.height).fill({ color: colours.mask, alpha: DARKNESS });
    if (!window) return;
    const { x, y, width, height } = window;
    const radius = Math.min(RADIUS, width / 2, height / 2);
    dark.roundRect(x, y, width, height, radius).cut();
    rim.roundRect(x, y, width, height, radius).stroke({ color: colours.white, width: RIM, alignment: 0 });
  }

  /** A window that reached over the darkness would be cut into it only in part. */
  private inSight({ x, y, width, height }: Area): Area {
    const left = Math.max(RIM, x);
    const top = Math.max(RIM, y);
    const right = Math.min(this.width - RIM, x + width);
    const bottom = Math.min(this.height - RIM, y + height);
    return { x: left, y: top, width: Math.max(0, right - left), height: Math.max(0, bottom - top) };
  }
}

function isWithin({ x, y, width, height }: Area, atX: number, atY: number): boolean {
  return atX >= x && atY >= y && atX <= x + width && atY <= y + height;
}
