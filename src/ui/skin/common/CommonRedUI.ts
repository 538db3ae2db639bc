import { timeline, widget } from '#engine';
import { redDot } from '#ui/kit';

/** A red dot that hops and turns now and then. */
export const CommonRedUI = widget(
  'CommonRed',
  { w: 24, h: 24 },
  { dot: redDot({ x: 12, y: 12 }) },
  {
    ani1: timeline({
      fps: 15,
      tracks: {
        dot: {
          scaleX: [
            [0, 1],
            [5, 1.1],
            [10, 0.95],
            [15, 1],
          ],
          scaleY: [
            [0, 1],
            [5, 0.9],
            [10, 1.05],
            [15, 1],
          ],
          angle: [
            [0, 0],
            [25, 0],
            [35, 360],
          ],
        },
      },
    }),
  },
);
