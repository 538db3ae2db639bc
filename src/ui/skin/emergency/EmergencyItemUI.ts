import { blueprint, image, label, timeline, widget } from '#engine';
import { colours, Seam, surface } from '#ui/kit';

/** A piece of news that slides in from the right edge of the home screen. It stands on its lower edge. */
export const EmergencyItemUI = widget(
  'EmergencyItem',
  { w: 295, h: 117, anchor: [0, 1], tap: true },
  {
    imgBg: surface('card', { x: 14.5, y: 0, w: 280, h: 117 }),
    seam: blueprint(() => new Seam({ x: 26, y: 11, w: 256, h: 95, radius: 22 })),
    imgType: image({ x: 75, y: 58, w: 76, h: 76, anchor: [0.5, 0.5] }),
    mark: image({ skin: 'home/zjm_frame_17.png', x: 22, y: 26, anchor: [0.5, 0.5] }),
    labContent: label({ size: 25, bold: true, color: colours.ink, lineHeight: 31, valign: 'middle', x: 128 }),
  },
  {
    ani1: timeline({
      fps: 40,
      loop: true,
      auto: false,
      tracks: {
        mark: {
          angle: [
            [0, 0],
            [3, 10],
            [6, 0],
            [9, -10],
            [12, 0],
            [25, 0],
          ],
        },
      },
    }),
  },
);
