import { label, rich, widget } from '#engine';
import { colours, donePlate, pictureWindow, surface, toneButton, valueIn } from '#ui/kit';

const line = (y: number) => rich({ size: 25, color: colours.ink2, x: 154, y, w: 380 });

/** What raises a slot's pay: a study item used often enough, and a level of the slot. */
export const WorkingAddItemUI = widget(
  'WorkingAddItem',
  { w: 702, h: 160 },
  {
    ground: surface('cell', { w: 702, h: 160 }),
    imgIcon: pictureWindow({ x: 14, y: 18, w: 124, h: 124, fill: 0.72 }),
    htmlTime: line(40),
    htmlAdd: line(86),
    labAdd: label({ ...valueIn('honey', 24), x: 613, y: 42, anchor: [0.5, 0.5] }),
    btnUp: toneButton({ x: 538, y: 70, w: 150, h: 64, tone: 'mint', text: '去完成', textSize: 28 }),
    btnComplete: donePlate({ x: 538, y: 74, w: 150, h: 56, text: '已完成', size: 24 }),
  },
);
