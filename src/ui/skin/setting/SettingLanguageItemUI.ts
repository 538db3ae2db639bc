import { image, label, widget } from '#engine';
import { letters, surface, toneButton } from '#ui/kit';

/** One language, written in itself. */
export const SettingLanguageItemUI = widget(
  'SettingLanguageItem',
  { w: 516, h: 104 },
  {
    ground: surface('cell', { w: 516, h: 104 }),
    lbLan: label({ ...letters.name, x: 28, y: 52, anchor: [0, 0.5] }),
    btnSelect: toneButton({ x: 352, y: 20, w: 140, h: 64, tone: 'sky', textName: 'lbSelect' }),
    imgSelect: image({ skin: 'preLoading/tick.png', x: 422, y: 52, anchor: [0.5, 0.5] }),
  },
);
