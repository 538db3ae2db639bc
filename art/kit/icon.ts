import { type Drawing, drawing } from '#art/atlas';
import { ownIcons } from '#art/icons/ownIcons';
import { emoji } from './emoji';
import { shadows } from './light';
import { group, place, type Svg } from './svg';

export interface IconOptions {
  /** Degrees, around its centre. */
  rotate?: number;
  opacity?: number;
  /** Without the little shadow that a free-standing icon casts. */
  flat?: boolean;
}

/**
 * An icon of our own or of the emoji set, centred at x, y. The build fills in the pixels of the latter: drawn larger
 * and reduced, since the set's filters leave jagged edges at small sizes.
 */
export function icon(name: string, x: number, y: number, size: number, options: IconOptions = {}): Svg {
  const { rotate, opacity, flat } = options;
  const own = ownIcons[name];
  if (own) {
    const drawn = place(x, y, own(), { scale: size / 100, rotate });
    return group(drawn, { opacity, filter: flat ? undefined : shadows.icon(size) });
  }
  const turn = rotate ? ` transform="rotate(${rotate} ${x} ${y})"` : '';
  const fade = opacity === undefined ? '' : ` opacity="${opacity}"`;
  const image = emoji(name, x, y, size, turn + fade);
  return flat ? image : group(image, { filter: shadows.icon(size) });
}

/** A picture that is one icon, filling its size: for texts and prices. */
export const iconPicture = (name: string, size: number): Drawing =>
  drawing(size, size, icon(name, size / 2, size / 2, size, { flat: true }));

/** A picture that is one free-standing icon with its shadow inside the size. */
export const standingIcon = (name: string, size: number): Drawing =>
  drawing(size, size, icon(name, size / 2, size * 0.47, size * 0.92));
