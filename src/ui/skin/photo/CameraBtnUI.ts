import { component, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { roundButton } from '#ui/kit';

/** Takes a picture of the screen. */
export const CameraBtnUI = widget(
  'CameraBtn',
  { w: 84, h: 84 },
  {
    btnSave: roundButton({ size: 84, icon: 'home/zjm_icon_09.png', tint: 'sky' }),
    red: component(() => CommonRed, { x: 62, y: -2, visible: false }),
  },
);
