import { image, shape, timeline, widget } from '#engine';
import { surface } from '#ui/kit';

/** The bubble's parts come one after the other, from the thinker's head upwards. */
const rise = {
  imgSmall: {
    visible: [
      [0, false],
      [10, true],
    ],
  },
  imgMedium: {
    alpha: [
      [0, 0],
      [10, 0],
      [20, 1],
    ],
  },
  imgBig: {
    alpha: [
      [0, 0],
      [20, 0],
      [30, 1],
    ],
  },
} as const;

const fall = {
  imgBig: {
    alpha: [
      [0, 1],
      [10, 0],
    ],
  },
  imgMedium: {
    alpha: [
      [0, 1],
      [10, 1],
      [20, 0],
    ],
  },
  imgSmall: {
    visible: [
      [0, true],
      [20, false],
      [30, false],
    ],
  },
} as const;

/** A thought of the cat, with a picture of what it thinks of. */
export const PopIconTipsUI = widget(
  'PopIconTips',
  { w: 120, h: 140 },
  {
    imgBig: surface('bubble', { w: 100, h: 96 }, { imgIcon: image({ x: 50, y: 48, anchor: [0.5, 0.5], scale: 0.6 }) }),
    imgMedium: shape({ x: 80, y: 98, w: 20, h: 20, circle: true, fill: '#FFFDF8' }),
    imgSmall: shape({ x: 102, y: 122, w: 11, h: 11, circle: true, fill: '#FFFDF8' }),
  },
  { ani1: timeline({ fps: 24, tracks: rise }), aniHide: timeline({ fps: 24, tracks: fall }) },
);
