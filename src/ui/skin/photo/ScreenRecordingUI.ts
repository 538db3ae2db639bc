import { component, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { roundButton } from '#ui/kit';

/** Records the screen and offers to share it. */
export const ScreenRecordingUI = widget(
  'ScreenRecording',
  { w: 82, h: 104, visible: false },
  {
    btn: roundButton({ size: 82, icon: 'common/s_4.png', text: '录屏', tint: 'violet' }),
    redTips: component(() => CommonRed, { x: 62, y: -4 }),
  },
);
