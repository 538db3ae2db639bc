import { type Box, clock } from '#engine';

type Stretch = readonly [across: number, down: number];

/** Stretches a control step by step, in shares of the scale it has now. False when something else took its scale over. */
export async function squash(box: Box, steps: readonly Stretch[], stepMs: number): Promise<boolean> {
  const { scaleX, scaleY } = box;
  for (const [across, down] of steps) {
    if (!(await clock.tween<Box>(box, { scaleX: across * scaleX, scaleY: down * scaleY }, { ms: stepMs })))
      return false;
  }
  return true;
}
