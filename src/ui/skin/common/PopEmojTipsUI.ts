/*
 * Shows an icon in a bubble, where it springs from nothing past its full size and settles after 14
 * frames.
 */
import { image, timeline, widget } from '#engine';
import { scales, surface } from '#ui/kit';

export const PopEmojTipsUI = widget(
  'PopEmojTips',
  { w: 84, h: 80 },
  {
    bg: surface('bubble', { w: 84, h: 80 }),
    imgIcon: image({ x: 42, y: 40, anchor: [0.5, 0.5] }),
  },
  { ani1: timeline({ fps: 24, tracks: { imgIcon: scales([0, 0], [5, 1.3], [9, 1], [12, 1.1], [14, 1]) } }) },
);
