import { image, label, timeline, widget } from '#engine';
import { wobbling } from '#game/module/home/runtime/wobbling';
import { colours } from '#ui/kit';

/** Another game that the host recommends. */
export const SingleRecommendUI = widget(
  'SingleRecommend',
  { w: 122, h: 131 },
  {
    imgIcon: image({ x: 61, y: 48, w: 88, h: 88, clip: 18, anchor: [0.5, 0.5] }),
    labName: label({
      size: 19,
      color: colours.ink2,
      x: 61,
      y: 110,
      w: 116,
      align: 'center',
      shrink: true,
      anchor: [0.5, 0.5],
    }),
  },
  { ani1: timeline({ ...wobbling(15, 5, 35, 'imgIcon'), auto: true }) },
);
