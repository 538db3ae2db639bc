import { image, timeline, widget } from '#engine';

/** The bubble over something to learn with. It breathes, so that it is seen. */
export const NewItemUI = widget(
  'NewItem',
  { w: 103, h: 111, anchor: [0, 1], touch: 28 },
  {
    imgBg: image({ skin: 'home/zjm_frame_16.png', x: 51.5, y: 111, w: 103, h: 111, anchor: [0.5, 1] }),
    imgIcon: image({ x: 51.5, y: 46, w: 35, h: 35, scale: 2, anchor: [0.5, 0.5] }),
  },
  {
    ani1: timeline({
      fps: 12,
      tracks: {
        imgBg: {
          width: [
            [0, 103],
            [10, 108],
            [20, 103],
          ],
        },
        imgIcon: {
          scaleX: [
            [0, 2],
            [10, 2.1],
            [20, 2],
          ],
          scaleY: [
            [0, 2],
            [10, 2.1],
            [20, 2],
          ],
        },
      },
    }),
  },
);
