import { widget } from '#engine';
import { toneButton } from '#ui/kit';

/** Ends something that takes its time. */
export const DebugBoxFastUI = widget(
  'DebugBoxFast',
  { w: 139, h: 79 },
  { btnSuccess: toneButton({ text: '完成', tone: 'leaf', w: 139, h: 79 }) },
);
