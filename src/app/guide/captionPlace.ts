import { type Area, Box, Digits, Label, RichText } from '#engine';
import { areaOf } from './area';

/** From one height of the screen to another. */
export interface Stretch {
  top: number;
  bottom: number;
}

/** The place nearest to the wanted one where something so high lies on none of the stretches; undefined without any. */
export function nearestFree(wanted: number, height: number, taken: readonly Stretch[], screenHeight: number) {
  const half = height / 2;
  const isFree = (y: number) =>
    y >= half && y <= screenHeight - half && taken.every(({ top, bottom }) => y + half <= top || y - half >= bottom);
  return [wanted, ...taken.flatMap(({ top, bottom }) => [top - half, bottom + half])]
    .filter(isFree)
    .sort((one, other) => Math.abs(one - wanted) - Math.abs(other - wanted))[0];
}

/** Where something can be read in a node, in the coordinates of another one. */
export function textsIn(node: Box, from: Box): Area[] {
  if (!node.visible) return [];
  if (node instanceof Label || node instanceof Digits) return node.textWidth ? [areaOf(node, from)] : [];
  if (node instanceof RichText) return node.contentWidth ? [areaOf(node, from)] : [];
  return node.children.flatMap((child) => (child instanceof Box ? textsIn(child, from) : []));
}
