import type { Svg } from './svg';

/** A picture of the emoji set, centred at x, y. The build fills in its pixels. */
export const emoji = (name: string, x: number, y: number, size: number, attributes = ''): Svg =>
  `<image x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" href="icon:${name}"${attributes}/>`;
