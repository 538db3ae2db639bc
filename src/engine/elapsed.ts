/** Longer than this the wall clock may run ahead only when the device has slept. */
const SLEEP_MS = 2000;

let lastTick = 0;
let lastWallTime = 0;

/**
 * Milliseconds since the last call. The page's own clock is steady but stands still while the device sleeps, the wall
 * clock can be put back: so the first one counts, unless the second has gone much further.
 */
export function elapsedMs(): number {
  const tick = performance.now();
  const wallTime = Date.now();
  const steady = tick - lastTick;
  const wall = wallTime - lastWallTime;
  lastTick = tick;
  lastWallTime = wallTime;
  return wall - steady > SLEEP_MS ? wall : steady;
}
