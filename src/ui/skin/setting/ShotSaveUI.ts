import { anchor, box, component, image, label, layout, shape } from '#engine';
import { AutoChangeEwm } from '#game/uicustom/AutoChangeEwm';
import { colours } from '#ui/kit';

/** A photo of the screen on white paper. A tap anywhere puts it away. */
export const ShotSaveUI = layout('ShotSave', {
  spBg: shape({ fill: '#ebd9b1' }),
  MIDDLE_CENTER: anchor({ spBg1: shape({ fill: '#ffffff', anchor: [0.5, 0.5] }), spImg: box({}) }),
  TOP_RIGHT: anchor({ sticker: image({ skin: 'saveShot/escape2.png', x: -140, y: 14 }) }),
  BOTTOM_LEFT: anchor({ cat: image({ skin: 'saveShot/out.png', x: 10, y: -206 }) }),
  BOTTOM_CENTER: anchor({
    code: component(() => AutoChangeEwm, { x: -80, y: -240 }),
    labTips: label({ size: 24, color: colours.ink, bold: true, y: -48, anchor: [0.5, 0.5] }),
  }),
});
