import { NormalTips } from '#app/tips/NormalTips';
import { box, component, image, shape, timeline, widget } from '#engine';
import { colours, homeTile } from '#ui/kit';

/** The way out, with the child's mood in a round window. */
export const HomeOutUI = widget(
  'HomeOut',
  { w: 112, h: 121 },
  {
    btn: homeTile(
      { x: 1, y: 15, w: 110, h: 106, tone: 'sky', text: '外出' },
      {
        rim: shape({ x: 12, y: -16, w: 86, h: 86, circle: true, fill: colours.white }),
        gauge: box(
          { x: 17, y: -11, w: 76, h: 76, clip: 'circle' },
          {
            ground: shape({ w: 76, h: 76, fill: '#F6E4DA' }),
            imgBg: image({ skin: 'common_s/img_normal.png', x: -6, y: 76, w: 88 }),
          },
        ),
        imgMood: image({ skin: 'common_s/icon_normal.png', x: 55, y: 27, w: 57, h: 57, anchor: [0.5, 0.5] }),
      },
    ),
    tips: component(() => NormalTips, { x: -178, y: -124 }),
  },
  {
    ani1: timeline({
      fps: 12,
      loop: false,
      tracks: {
        btn: {
          x: [
            [0, 1],
            [5, -15],
            [7, -12],
            [9, -15],
            [15, 1],
            [30, 1],
          ],
        },
      },
    }),
  },
);
