import { type Area, type Box, List, Scroller } from '#engine';

/** Where a control is, in the coordinates of another node. */
export function areaOf(node: Box, from: Box): Area {
  const start = from.toLocal({ x: 0, y: 0 }, node);
  const end = from.toLocal({ x: node.width, y: node.height }, node);
  return { x: start.x, y: start.y, width: end.x - start.x, height: end.y - start.y };
}

/** Scrolls everything that a control lies in until the control can be seen. */
export function bringIntoView(node: Box): void {
  for (let at = node.parent; at; at = at.parent) {
    if (at instanceof Scroller) {
      const { x, y, width, height } = areaOf(node, at);
      const wanted = { x: at.scrollX + outside(x, width, at.width), y: at.scrollY + outside(y, height, at.height) };
      if (wanted.x !== at.scrollX || wanted.y !== at.scrollY) at.scrollTo(wanted.x, wanted.y);
    } else if (at instanceof List) {
      const { x, y, width, height } = areaOf(node, at);
      const way = outside(x, width, at.width) || outside(y, height, at.height);
      if (way) at.scroll += way;
    }
  }
}

/** How far a stretch lies outside a window that begins at 0. */
function outside(start: number, length: number, window: number): number {
  if (start < 0) return start;
  return Math.max(0, Math.min(start, start + length - window));
}
