import { type Box, clock, type Ease } from '#engine';

interface Point {
  readonly x: number;
  readonly y: number;
}

export interface BezierMove {
  /** Without it the way begins where the target is. */
  from?: Point;
  bend: Point;
  to: Point;
  ms: number;
  ease?: Ease;
  delay?: number;
}

export const BezierMover = {
  /** Moves a node along a curve that is drawn to the point `bend`. Resolves false when it is gone before the end. */
  doMove(
    target: Box,
    { from = { x: target.x, y: target.y }, bend, to, ms, ease, delay }: BezierMove,
  ): Promise<boolean> {
    const way = { share: 0 };
    const place = () => {
      const left = 1 - way.share;
      const at = (axis: 'x' | 'y') =>
        left ** 2 * from[axis] + 2 * way.share * left * bend[axis] + way.share ** 2 * to[axis];
      target.visible = true;
      target.position.set(at('x'), at('y'));
    };
    return clock.tween(way, { share: 1 }, { ms, ease, delay, owner: target, onUpdate: place });
  },
};
