/*
 * Lays out two rows of the same build in a well: icon, caption, count, slash, total and a button.
 * The count of each row exists twice on the same spot, once in coral and once in mint. Neither is
 * hidden here, so the choice between them falls to the code that fills the widget. Moving one of a
 * pair means moving its twin too, or the number jumps when the colour changes.
 */
import { box, digits, image, label, widget } from '#engine';
import { letters, surface, toneButton, valueIn } from '#ui/kit';

/**
 * Spread after valueIn, so its size and alignment win. Aligned right in 230 to 290, a longer count
 * grows to the left and keeps 6 from the slash at 296.
 */
const number = { size: 26, w: 60, h: 40, align: 'right', valign: 'middle' } as const;

/** The stage's achievement cards and outing photos: collected and in all. */
export const StageCollectUI = widget(
  'StageCollect',
  { w: 561, h: 115 },
  {
    well: surface('well', { w: 561, h: 115 }),
    cards: box(
      { x: 16, y: 10, w: 529, h: 44 },
      {
        icon: image({ skin: 'home/zjm_icon_21.png', x: 22, y: 22, w: 44, h: 44, anchor: [0.5, 0.5] }),
        caption: label({ ...letters.name, size: 26, text: '成就卡', x: 56, h: 44, valign: 'middle' }),
        numCardRed: digits({ ...valueIn('coral', 26), ...number, x: 230, y: 2 }),
        numCard: digits({ ...valueIn('mint', 26), ...number, x: 230, y: 2 }),
        slash: digits({ ...letters.name, size: 26, value: '/', x: 296, y: 2, h: 40, valign: 'middle' }),
        numCardMax: digits({ ...letters.name, size: 26, x: 312, y: 2, w: 60, h: 40, valign: 'middle' }),
        btnCard: toneButton({ x: 409, w: 120, h: 44, tone: 'sky', text: '查看', textSize: 22 }),
      },
    ),
    photos: box(
      { x: 16, y: 60, w: 529, h: 44 },
      {
        icon: image({ skin: 'home/zjm_icon_20.png', x: 22, y: 22, w: 44, h: 44, anchor: [0.5, 0.5] }),
        caption: label({ ...letters.name, size: 26, text: '外出照片', x: 56, h: 44, valign: 'middle' }),
        numIllRed: digits({ ...valueIn('coral', 26), ...number, x: 230, y: 2 }),
        numIll: digits({ ...valueIn('mint', 26), ...number, x: 230, y: 2 }),
        slash: digits({ ...letters.name, size: 26, value: '/', x: 296, y: 2, h: 40, valign: 'middle' }),
        numIllMax: digits({ ...letters.name, size: 26, x: 312, y: 2, w: 60, h: 40, valign: 'middle' }),
        btnIll: toneButton({ x: 409, w: 120, h: 44, tone: 'sky', text: '查看', textSize: 22 }),
      },
    ),
  },
);
