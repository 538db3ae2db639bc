import { image, label, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { badge, letters, surface, valueIn } from '#ui/kit';

/** One thing that was won, with its name below. */
export const ItemGoodsGetUI = widget(
  'ItemGoodsGet',
  { w: 160, h: 190 },
  {
    ground: surface('cell', { w: 160, h: 150 }),
    icon: image({ x: 80, y: 60, w: 88, h: 88, anchor: [0.5, 0.5] }),
    fontNum: bigNumber({ ...valueIn('honey', 30), x: 80, y: 124, anchor: [0.5, 0.5] }),
    spFlag: badge({ x: 148, y: 8, tone: 'honey', size: 26, visible: false }),
    labName: label({ ...letters.name, size: 28, x: 80, y: 178, anchor: [0.5, 0.5] }),
  },
);
