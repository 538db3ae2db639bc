import { nameOf, place, type Svg } from './svg';

export interface Piece {
  width: number;
  height: number;
  svg: Svg;
  /** Shown by several pictures: drawn once and kept while the build runs. */
  shared: boolean;
}

/** Parts of large pictures by name; the build draws them when it meets their name. */
export const pieces = new Map<string, Piece>();

/** The pieces that a picture names, and those in them. */
export function piecesIn(svg: Svg): Map<string, Piece> {
  const found = new Map<string, Piece>();
  const search = (text: Svg) => {
    for (const [, name] of text.matchAll(/href="piece:([\w-]+)"/g)) {
      const known = pieces.get(name);
      if (!known || found.has(name)) continue;
      found.set(name, known);
      search(known.svg);
    }
  };
  search(svg);
  return found;
}

/**
 * Draws a rectangle of a large picture on its own and lays it in as pixels. Every filter costs time for the whole
 * picture it stands in, so a room is quick to draw only when its filtered things are pieces.
 */
export function piece(
  x: number,
  y: number,
  width: number,
  height: number,
  content: Svg | readonly Svg[],
  shared = false,
): Svg {
  const svg = place(-x, -y, content);
  const name = nameOf(`${width}x${height}${svg}`);
  pieces.set(name, { width, height, svg, shared });
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" href="piece:${name}"/>`;
}
