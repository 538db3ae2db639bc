import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { type Box, stage } from '#engine';
import type { HostPlace } from './HostServices';

/** Where a control is on the page, for what a host lays over it. */
export function placeOnPage(control: Box): HostPlace {
  const { dpr, ins } = ScreenAdapter;
  const { x, y } = control.toGlobal({ x: 0, y: 0 });
  const size = dpr * ins.uiScale;
  return { left: stage.clientLeft + x * dpr, top: y * dpr, width: control.width * size, height: control.height * size };
}
