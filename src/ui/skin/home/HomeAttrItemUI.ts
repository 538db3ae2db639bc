import { digits, image, label, timeline, widget } from '#engine';
import { effect, letters, surface } from '#ui/kit';

/** One attribute: icon, name, level, and how far it is to the next one. */
export const HomeAttrItemUI = widget(
  'HomeAttrItem',
  { w: 280, h: 31 },
  {
    imgAttr: image({ x: 14.5, y: 15.5, w: 36, h: 36, anchor: [0.5, 0.5] }),
    labName: label({ ...letters.small, size: 20, x: 33, y: 3, h: 26, valign: 'middle' }),
    fontLv: digits({ size: 24, x: 87, y: 15.5, anchor: [1, 0.5] }),
    bar: surface('track', { x: 92, y: 2.5, w: 167, h: 26 }),
    imgValue: image({ x: 95, y: 5.5, w: 161, h: 20 }),
    txtValue: digits({
      value: '',
      size: 18,
      color: '#FFFFFF',
      x: 92,
      y: 2.5,
      w: 167,
      h: 26,
      align: 'center',
      valign: 'middle',
    }),
    imgUp: image({ skin: 'home/growing.png', x: 270, y: 17, anchor: [0.5, 0.5], visible: false }),
    shine: effect({ effect: 'shine', x: 14.5, y: 15.5, scale: 0.6 }),
  },
  {
    ani1: timeline({
      fps: 12,
      loop: true,
      tracks: {
        imgUp: {
          y: [
            [0, 17],
            [5, 20.5],
            [10, 17],
            [15, 13.5],
            [20, 17],
          ],
        },
      },
    }),
  },
);
