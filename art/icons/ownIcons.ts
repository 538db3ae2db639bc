import type { Svg } from '#art/kit/svg';
import { household } from './household';
import { outdoors } from './outdoors';
import { playthings } from './playthings';
import { presents } from './presents';
import { printed } from './printed';

/** Icons that the emoji set lacks, named in its manner. Each is drawn around 0, 0 and about 90 wide and high. */
export const ownIcons: Readonly<Record<string, (() => Svg) | undefined>> = {
  ...printed,
  ...playthings,
  ...outdoors,
  ...household,
  ...presents,
};
