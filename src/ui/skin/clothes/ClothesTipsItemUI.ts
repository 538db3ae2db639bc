/*
 * Shows one hint with a button that leads there.
 */
import { label, widget } from '#engine';
import { colours, surface, toneButton } from '#ui/kit';

/**
 * The text ends at 420, 16 before the button, and shrinks when it is too long.
 */
export const ClothesTipsItemUI = widget(
  'ClothesTipsItem',
  { w: 574, h: 84 },
  {
    ground: surface('cell', { w: 574, h: 84 }),
    labDesc: label({ size: 27, color: colours.ink, x: 20, w: 400, h: 84, valign: 'middle', shrink: true }),
    btnGo: toneButton({ x: 436, y: 12, w: 124, h: 60, tone: 'sky', text: '前往' }),
  },
);
