import { type Box, clock } from '#engine';

type Stretch = readonly [across: number, down: number];

/**
 * Stretches a control step by step, in shares of its scale at rest, which is the present one unless it is given.
 * Resolves false when something else took the scale over.
 */
export async function squash(
  box: Box,
  steps: readonly Stretch[],
  stepMs: number,
  [restX, restY]: Stretch = [box.scaleX, box.scaleY],
): Promise<boolean> {
  for (const [across, down] of steps) {
    const goal = { scaleX: across * restX, scaleY: down * restY };
    if (!(await clock.tween<Box>(box, goal, { ms: stepMs }))) return false;
  }
  return true;
}
