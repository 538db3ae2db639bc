import { box, image, label, timeline, widget } from '#engine';
import { surface } from '#ui/kit';

/** A speech bubble that screens embed; it shows itself for a few seconds. */
export const NormalTipsUI = widget(
  'NormalTips',
  { w: 277, h: 121, visible: false },
  {
    sp: box(
      { w: 277, h: 121 },
      {
        /** Its tail points down; screens turn it over to point up. */
        bg: surface(
          'bubble',
          { w: 277, h: 92, x: 138.5, y: 60, anchor: [0.5, 0.5] },
          { imgTail: image({ skin: 'preLoading/bubble-tail.png', x: 40, y: 88 }) },
        ),
        lab: label({ size: 23, color: '#000000', bold: true, align: 'center', valign: 'middle', w: 277, h: 121 }),
      },
    ),
  },
  {
    ani1: timeline({
      fps: 7,
      tracks: {
        sp: {
          alpha: [
            [0, 0],
            [10, 1],
            [30, 1],
            [40, 0],
          ],
        },
      },
    }),
  },
);
