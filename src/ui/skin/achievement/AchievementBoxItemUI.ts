import { image, label, widget } from '#engine';
import { bar, letters, pictureWindow, surface, valueIn } from '#ui/kit';
import { claim } from './claim';

export const AchievementBoxItemUI = widget(
  'AchievementBoxItem',
  { w: 702, h: 160 },
  {
    ground: surface('cell', { w: 702, h: 160 }),
    window: pictureWindow({ x: 14, y: 18, w: 124, h: 124 }),
    imgType: image({ x: 76, y: 62, w: 66, h: 66, anchor: [0.5, 0.5] }),
    imgNum: label({ ...valueIn('honey', 26), x: 76, y: 118, anchor: [0.5, 0.5] }),
    txtName: label({ ...letters.name, size: 30, x: 156, y: 36, anchor: [0, 0.5] }),
    txtContent: label({ ...letters.detail, x: 156, y: 76, anchor: [0, 0.5] }),
    imgValue: bar({ x: 156, y: 106, w: 336, h: 28 }),
    ...claim(516, 41),
  },
);
