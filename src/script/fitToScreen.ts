import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Box } from '#engine';

/** Calls `resize` with the screen's size in design pixels, now and at every change as long as the control lives. */
export function fitToScreen(owner: Box, resize: (width: number, height: number) => void): void {
  const run = () => resize(ScreenAdapter.ins.uiScreenWidth, ScreenAdapter.ins.uiScreenHeight);
  listenWhileThere(owner, run, EventName.Resize);
  run();
}
