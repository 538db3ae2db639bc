import { type Box, type Cancel, clock, ease, type Pointer, stage } from '#engine';

/** A finger that comes in from the screen's left edge. */
const EDGE = 50;
const PATIENCE_MS = 100;
const SLIDE_MS = 400;

/** Pulls a screen away to the right, as one does with the pages of a phone. */
export class SwipeCloseInput {
  private readonly initX: number;
  private readonly stopListening: Cancel[];
  private pressedAt: number | undefined;

  constructor(
    private readonly target: Box,
    private readonly onClosed: () => void,
  ) {
    this.initX = target.x;
    this.stopListening = [
      target.onPress((pointer) => this.onMouseDown(pointer)),
      target.onDrag(
        (pointer) => this.changePos(pointer),
        (pointer) => this.onMouseUp(pointer),
      ),
    ];
  }

  destroy(): void {
    for (const stop of this.stopListening.splice(0)) stop();
    if (!this.target.destroyed) this.target.x = this.initX;
  }

  /** Another thumb that comes down meanwhile takes over. */
  private onMouseDown({ global }: Pointer): void {
    if (global.x >= 0 && global.x <= EDGE) this.pressedAt ??= clock.now;
  }

  private changePos({ global }: Pointer): void {
    if (this.pressedAt !== undefined && clock.now - this.pressedAt >= PATIENCE_MS)
      this.target.x = global.x + this.initX;
  }

  private onMouseUp({ global }: Pointer): void {
    if (this.pressedAt === undefined) return;
    this.pressedAt = undefined;
    const isClosing = global.x > Math.floor(stage.width / 3);
    const x = this.initX + (isClosing ? stage.width : 0);
    const onEnd = isClosing ? this.onClosed : undefined;
    void clock.tween<Box>(this.target, { x }, { ms: SLIDE_MS, ease: ease.backOut(), onEnd });
  }
}
