import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { Box, CanvasView } from '#engine';
import type { OpenDataCommand } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';

/** The place in which the host draws the player's friends; empty on hosts that don't. The host takes the taps on it. */
export class OpenDataView extends Box {
  private readonly context = PlatformManager.getInstance().getSdk().getOpenDataContext();

  postMsg(message: { type: OpenDataCommand; openid?: string }): void {
    if (!this.context) return;
    const { canvas } = this.context;
    if (this.children.length === 0) {
      Object.assign(canvas, { width: this.width, height: this.height });
      this.addChild(new CanvasView(canvas, { w: this.width, h: this.height }));
    }
    this.context.postMessage({ type: 'changeMatrix', ...this.matrix() });
    this.context.postMessage(message);
  }

  /** Where a tap on the screen hits what the host has drawn. */
  private matrix() {
    const { uiScale } = ScreenAdapter.ins;
    const { x, y } = this.toGlobal({ x: 0, y: 0 });
    const { width: w, height: h } = this;
    return { a: uiScale, b: 0, c: 0, d: uiScale, tx: x / uiScale, ty: y / uiScale, w, h };
  }
}
