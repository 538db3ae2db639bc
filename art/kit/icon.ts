import { type Drawing, drawing } from '#art/atlas';
import { shadows } from './light';
import { group, type Svg } from './svg';

export interface IconOptions {
  /** Degrees, around its centre. */
  rotate?: number;
  opacity?: number;
  /** Without the little shadow that a free-standing icon casts. */
  flat?: boolean;
}

/**
 * An icon of the emoji set, centred at x, y. The build fills in its pixels: drawn larger and reduced, since the set's
 * filters leave jagged edges at small sizes.
 */
export function icon(name: string, x: number, y: number, size: number, options: IconOptions = {}): Svg {
  const { rotate, opacity, flat } = options;
  const turn = rotate ? ` transform="rotate(${rotate} ${x} ${y})"` : '';
  const fade = opacity === undefined ? '' : ` opacity="${opacity}"`;
  const image = `<image x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" href="icon:${name}"${turn}${fade}/>`;
  return flat ? image : group(image, { filter: shadows.icon(size) });
}

/** A picture that is one icon, filling its size: for texts and prices. */
export const iconPicture = (name: string, size: number): Drawing =>
  drawing(size, size, icon(name, size / 2, size / 2, size, { flat: true }));

/** A picture that is one free-standing icon with its shadow inside the size. */
export const standingIcon = (name: string, size: number): Drawing =>
  drawing(size, size, icon(name, size / 2, size * 0.47, size * 0.92));
