/*
 * Draws one find as a card with picture, name and a small button over the picture's upper right
 * corner.
 */
import { button, label, widget } from '#engine';
import { letters, pictureWindow, surface } from '#ui/kit';

/**
 * The name shrinks to stay within 156, which leaves 10 free on either side.
 */
export const TrashCollectItemUI = widget(
  'TrashCollectItem',
  { w: 176, h: 226 },
  {
    cell: surface('cell', { w: 176, h: 222 }),
    imgIcon: pictureWindow({ x: 18, y: 16, w: 140, h: 140, pastel: 'honey' }),
    txtName: label({
      ...letters.name,
      size: 25,
      x: 10,
      y: 166,
      w: 156,
      h: 40,
      align: 'center',
      valign: 'middle',
      shrink: true,
    }),
    btnThrow: button({ skin: 'decoration/xx_btn_02.png', x: 148, y: 28, w: 44, h: 44, anchor: [0.5, 0.5], touch: 14 }),
  },
);
