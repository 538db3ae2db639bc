import { component, image, timeline, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { breathing } from '#ui/kit';

/** A light over the child's head: there is a talent to be trained. */
export const LightFloatUI = widget(
  'LightFloat',
  { w: 82, h: 105, anchor: [0.5, 1] },
  {
    imgLight: image({ skin: 'common_s/tf_icon_05.png', x: 41, y: 105, w: 82, h: 105, anchor: [0.5, 1] }),
    redTips: component(() => CommonRed, { x: 54, y: 20 }),
  },
  { ani1: timeline({ fps: 12, tracks: { imgLight: breathing } }) },
);
