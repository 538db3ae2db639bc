/*
 * Shows a reward as a picture with its amount below; both are centred on x = 80, half the cell.
 */
import { image, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { surface, valueIn } from '#ui/kit';

export const RewardCellUI = widget(
  'RewardCell',
  { w: 160, h: 150 },
  {
    ground: surface('cell', { w: 160, h: 150 }),
    icon: image({ x: 80, y: 60, w: 88, h: 88, anchor: [0.5, 0.5] }),
    fontNum: bigNumber({ ...valueIn('honey', 30), x: 80, y: 124, anchor: [0.5, 0.5] }),
  },
);
