import { box, digits, image, label, widget } from '#engine';
import { badge, colours, surface, valueIn } from '#ui/kit';

/** An attribute with its level, how far it is to the next one, and what it has gained. */
export const BattleResultItemUI = widget(
  'BattleResultItem',
  { w: 600, h: 40 },
  {
    imgAttr: image({ x: 20, y: 20, w: 46, h: 46, anchor: [0.5, 0.5] }),
    fontLv: digits({ size: 28, color: colours.ink, bold: true, x: 74, y: 20, anchor: [0.5, 0.5] }),
    track: surface('track', { x: 102, y: 3, w: 415, h: 34 }),
    imgValue: image({ x: 105, y: 6, w: 409, h: 28 }),
    txtValue: digits({
      size: 22,
      color: '#FFFFFF',
      outline: [colours.caption, 4.5],
      x: 102,
      y: 3,
      w: 415,
      h: 34,
      align: 'center',
      valign: 'middle',
    }),
    plus: label({ ...valueIn('mint', 28), text: '+', x: 522, y: 20, anchor: [0, 0.5] }),
    fontNum: digits({ ...valueIn('mint', 28), value: 0, x: 539, y: 20, anchor: [0, 0.5] }),
    spAdd: box({ x: 616, y: 20, visible: false }, { lblVal: badge({ tone: 'honey', size: 20 }) }),
  },
);
