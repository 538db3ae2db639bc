import { image, widget } from '#engine';
import { closeCross, toneButton } from '#ui/kit';

/** An advertisement that the game draws itself: picture, sign of who advertises, and what to do about it. */
export const NativeUiUI = widget(
  'NativeUi',
  { w: 640, h: 320, anchor: [0.5, 0.5] },
  {
    imgBg: image({ w: 640, h: 320, clip: 24, tap: true }),
    imgLog: image({ x: 16, y: 16, w: 64, h: 64, clip: 12 }),
    btnClick: toneButton({ x: 320, y: 268, w: 236, h: 72, tone: 'mint', text: '点击查看', anchor: [0.5, 0.5] }),
    btnClose: closeCross({ x: 628, y: 14 }),
  },
);
