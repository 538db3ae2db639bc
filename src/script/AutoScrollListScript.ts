/*
 * Moves a list by elapsed time, so its speed doesn't depend on the frame rate. Reaching an end
 * turns the direction and schedules a restart; a press cancels movement and restart alike, and a
 * release schedules a new one.
 */
import { clock, type List } from '#engine';

const PIXELS_PER_MS = 0.06;
const REST_AT_END_MS = 2000;
const REST_AFTER_TOUCH_MS = 1000;

/** Lets a list wander slowly from end to end and back. A finger on it stops it for a while. */
export class AutoScrollListScript {
  private isInit = false;
  private needMove = false;
  private moveDir: 1 | -1 = 1;
  private lastTime = 0;

  constructor(private readonly ownList: List) {}

  /** Only the first call counts. */
  init(needMove = false): void {
    if (this.isInit) return;
    this.isInit = true;
    this.needMove = needMove;
    this.ownList.scroll = 0;
    this.ownList.onPress(() => {
      if (this.needMove) this.clearLoop();
    });
    this.ownList.onRelease(() => {
      if (this.needMove) clock.after(REST_AFTER_TOUCH_MS, this.startLoop, this.ownList);
    });
    if (needMove) this.startLoop();
  }

  readonly startLoop = (): void => {
    // Without this the rest would count as movement: 2000 ms would make a jump of 120 pixels.
    this.lastTime = clock.now;
    clock.everyFrame(this.move, this.ownList);
  };

  clearLoop(): void {
    clock.cancel(this.ownList, this.move);
    // A restart may still be waiting, and would set the list moving under the finger.
    clock.cancel(this.ownList, this.startLoop);
  }

  private readonly move = (): void => {
    const list = this.ownList;
    const way = (clock.now - this.lastTime) * PIXELS_PER_MS;
    this.lastTime = clock.now;
    list.scroll = Math.min(Math.max(list.scroll + way * this.moveDir, 0), list.maxScroll);
    // Exact comparison works because the line above clamps to these same limits.
    if (list.scroll !== (this.moveDir > 0 ? list.maxScroll : 0)) return;
    this.moveDir = this.moveDir > 0 ? -1 : 1;
    this.clearLoop();
    clock.after(REST_AT_END_MS, this.startLoop, list);
  };
}
