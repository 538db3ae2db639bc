import { digits, image, label, widget } from '#engine';
import { letters, valueIn } from '#ui/kit';

const number = { y: 29, w: 90, align: 'center', anchor: [0.5, 0.5] } as const;

/** A line of the report card: what the child can do, what the best title asks for, and the mark. */
export const AttributeMarkUI = widget(
  'AttributeMark',
  { w: 540, h: 58 },
  {
    imgAttr: image({ x: 40, y: 29, w: 46, h: 46, anchor: [0.5, 0.5] }),
    labAttr: label({ ...letters.name, size: 28, x: 72, y: 29, anchor: [0, 0.5] }),
    fontLv: digits({ ...valueIn('honey', 32), ...number, x: 190 }),
    fontMax: digits({ ...letters.detail, bold: true, size: 28, ...number, x: 316 }),
    imgTranscript: image({ x: 456, y: 29, anchor: [0.5, 0.5] }),
  },
);
