import { component, image, timeline, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';

const breath = [
  [0, 1],
  [10, 1.05],
  [20, 1],
  [30, 0.95],
  [40, 1],
] as const;

/** A light over the child's head: there is a talent to be trained. */
export const LightFloatUI = widget(
  'LightFloat',
  { w: 82, h: 105, anchor: [0.5, 1] },
  {
    imgLight: image({ skin: 'common_s/tf_icon_05.png', x: 41, y: 105, w: 82, h: 105, anchor: [0.5, 1] }),
    redTips: component(() => CommonRed, { x: 58, y: 4 }),
  },
  { ani1: timeline({ fps: 12, tracks: { imgLight: { scaleX: breath, scaleY: breath } } }) },
);
