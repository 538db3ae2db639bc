import type { Key } from '#engine';

export const RISE_FPS = 50;
const FRAMES = 12;
const STEP = 3;

/** Keys of something that comes up from a little below; the next in order follows a moment later. */
export function rise(y: number, order = 0): { y: Key[] } {
  const start = order * STEP;
  const wait: Key[] = start > 0 ? [[0, y + 40]] : [];
  return { y: [...wait, [start, y + 40], [start + FRAMES, y]] };
}
