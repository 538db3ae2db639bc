import { digits, image, label, widget } from '#engine';
import { badge, letters, surface, valueIn } from '#ui/kit';

const level = (x: number) => digits({ ...valueIn('honey', 28), x, y: 50, anchor: [0.5, 0.5] });

/** A title of the stage with the levels it asks for. */
export const TitleCellUI = widget(
  'TitleCell',
  { w: 572, h: 100 },
  {
    ground: surface('cell', { w: 572, h: 100 }),
    imgIcon: image({ x: 10, y: 10, w: 80, h: 80, clip: 20, tap: true }),
    labName: label({ ...letters.name, size: 27, x: 102, w: 200, h: 100, valign: 'middle', shrink: true }),
    font0: level(330),
    font1: level(382),
    font2: level(434),
    font3: level(486),
    font4: level(538),
    labCur: badge({ x: 50, y: 90, size: 20 }),
  },
);
