/*
 * Draws a flower that hops 10, 7 and then 3 high within half a second. Only the picture inside
 * moves, so the widget's own position stays free.
 */
import { image, timeline, widget } from '#engine';

export const FlyFlowerUI = widget(
  'FlyFlower',
  { w: 44, h: 44, anchor: [0.5, 0.5] },
  { imgFlower: image({ skin: 'home/zjm_icon_07.png', w: 44, h: 44 }) },
  {
    ani1: timeline({
      fps: 40,
      tracks: {
        imgFlower: {
          y: [
            [0, 0],
            [5, -10],
            [8, 0],
            [11, -7],
            [14, 0],
            [17, -3],
            [20, 0],
          ],
        },
      },
    }),
  },
);
