/*
 * Lays out the energy bar: a track with its filling, an icon at the left end, the number over the
 * middle, an arrow and a tip below. The filling is inset by 3 on every side of the track, so
 * resize both together.
 */
import { NormalTips } from '#app/tips/NormalTips';
import { component, digits, image, timeline, widget } from '#engine';
import { surface, tones } from '#ui/kit';

/** The arrow beside the bar bobs; faster in a quick rest. */
const bobbing = (fps: number) =>
  timeline({
    fps,
    loop: true,
    tracks: {
      imgUp: {
        y: [
          [0, 14],
          [5, 17],
          [10, 14],
          [15, 11],
          [20, 14],
        ],
      },
    },
  });

/**
 * Both timelines drive the y of imgUp, so run one at a time; a round of 20 frames takes about 1.3
 * seconds in ani1 and half that in ani2.
 */
export const HomeEnergyUI = widget(
  'HomeEnergy',
  { w: 280, h: 31 },
  {
    track: surface('track', { x: 19, y: 1, w: 257, h: 30 }),
    imgState: image({ skin: 'common/jlz_frame_02.png', x: 22, y: 4, w: 251, h: 24 }),
    imgIcon: image({ skin: 'home/jlz_icon_00.png', x: 16, y: 16, w: 48, h: 48, anchor: [0.5, 0.5] }),
    fontNum: digits({
      size: 21,
      color: '#FFFFFF',
      outline: [tones.honey.outline, 4.6],
      x: 19,
      y: 1,
      w: 257,
      h: 30,
      align: 'center',
      valign: 'middle',
    }),
    imgUp: image({ skin: 'home/growing-energy.png', x: 267, y: 14, scale: 0.8, anchor: [0.5, 0.5] }),
    tips: component(() => NormalTips, { x: 2, y: 40 }),
  },
  { ani1: bobbing(15), ani2: bobbing(30) },
);
