import type { Box } from '#engine';
import { FlyIconEffect } from './FlyIconEffect';

/** Shows how much there is now. A gain flies to its counter before it is counted. */
export function countGain(counter: Box & { value: string | number }, skin: string, now: () => number): void {
  const show = () => {
    if (!counter.destroyed) counter.value = now();
  };
  const gain = now() - Number(counter.value);
  if (gain > 0) FlyIconEffect.getInstance().createIcons(counter, skin, gain, show);
  else show();
}
