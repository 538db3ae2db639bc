import { widget } from '#engine';
import { toneButton } from '#ui/kit';

/** Ends a battle or an exam at once, as the tester wishes. */
export const DebugBoxUI = widget(
  'DebugBox',
  { w: 200, h: 230 },
  {
    btnSuccess: toneButton({ text: '成功', tone: 'leaf', x: 10, y: 15, w: 180, h: 92 }),
    btnFailed: toneButton({ text: '失败', tone: 'coral', x: 10, y: 123, w: 180, h: 92 }),
  },
);
