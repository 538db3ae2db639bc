import { image, label, widget } from '#engine';
import { colours } from '#ui/kit';

/** Another game that the host recommends. */
export const OutGameItemUI = widget(
  'OutGameItem',
  { w: 122, h: 131 },
  {
    imgIcon: image({ x: 17, y: 4, w: 88, h: 88, clip: 18 }),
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
);
