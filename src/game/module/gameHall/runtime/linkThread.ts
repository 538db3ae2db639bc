/*
 * Draws a thread that grows along a path and vanishes by itself. sewThread turns board cells into
 * pixels, a tween raises the share from 0 to 1, and at each update cutTo shortens the path to that
 * share before drawThread paints it anew. The path needs at least one point, because drawing
 * begins at the first.
 */
import { clock, type Shape } from '#engine';
import type { Point } from '../LLKDirector';

const SEWING_MS = 120;
const ERASED_AFTER_MS = 250;
const STITCH = { every: 20, length: 15 };
const CELL = { width: 83, height: 100, middleX: 39, middleY: 45 };
/** Around the outermost cards the thread keeps close to them, so that it stays on the screen. */
const EDGE = { left: 62, right: 765, top: 78, bottom: 915 };

/**
 * In a Point x is the row and y the column, so they change places here. Row 2, column 3 lands at x
 * 3 * 83 + 39 = 288 and y 2 * 100 + 45 = 245; column 0 would give 39 and is held at 62.
 */
const placeOf = ({ x: row, y: column }: Point) => ({
  x: Math.min(EDGE.right, Math.max(EDGE.left, column * CELL.width + CELL.middleX)),
  y: Math.min(EDGE.bottom, Math.max(EDGE.top, row * CELL.height + CELL.middleY)),
});

/** Sews a thread along the path between two cards. It goes by itself. */
export function sewThread(layer: Shape, path: readonly Point[]): void {
  const points = path.map(placeOf);
  const progress = { share: 0 };
  const draw = () => drawThread(layer, cutTo(points, progress.share));
  void clock.tween(progress, { share: 1 }, { ms: SEWING_MS, owner: layer, onUpdate: draw, onEnd: draw });
  clock.after(ERASED_AFTER_MS, () => layer.pen.clear(), layer);
}

type Places = readonly { x: number; y: number }[];

const lengthOf = ([a, b]: Places) => Math.hypot(b.x - a.x, b.y - a.y);

/** The first part of a way. */
function cutTo(points: Places, share: number): Places {
  const legs = points.slice(1).map((point, i) => [points[i], point]);
  // Pixels still to be sewn. With legs of 100 and 50 and a share of 0.8 it is 120: the first leg
  // is taken whole and 20 pixels of the second.
  let left = share * legs.reduce((sum, leg) => sum + lengthOf(leg), 0);
  const way = [points[0]];
  for (const leg of legs) {
    const length = lengthOf(leg);
    way.push(along(leg, Math.min(length, left)));
    left -= length;
    if (left <= 0) break;
  }
  return way;
}

function along([a, b]: Places, distance: number) {
  // Two equal points have no length; dividing by 1 instead gives the point itself rather than NaN.
  const share = distance / (lengthOf([a, b]) || 1);
  return { x: a.x + (b.x - a.x) * share, y: a.y + (b.y - a.y) * share };
}

function drawThread({ pen }: Shape, points: Places): void {
  pen.clear();
  const [first, ...others] = points;
  pen.moveTo(first.x, first.y);
  for (const { x, y } of others) pen.lineTo(x, y);
  pen.stroke({ color: '#FFC24D', width: 17, cap: 'round', join: 'round' });
  others.forEach((end, i) => {
    const leg = [points[i], end];
    const length = lengthOf(leg);
    // A stitch needs its gap as well: a leg of 50 gets stitches from 0 to 15 and from 20 to 35,
    // and none at 40.
    for (let start = 0; start + STITCH.every <= length; start += STITCH.every) {
      const [from, to] = [along(leg, start), along(leg, Math.min(length, start + STITCH.length))];
      pen.moveTo(from.x, from.y).lineTo(to.x, to.y);
    }
  });
  pen.stroke({ color: '#694841', width: 5, cap: 'round' });
}
