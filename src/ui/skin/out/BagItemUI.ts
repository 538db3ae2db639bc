/*
 * Stacks a picture, a name, a price and a source text in one cell of the bag. The price and the
 * word for a free item share the height 206, so the owner shows one or the other. The count is
 * centred on its plate: 150 + 58 / 2 = 179 and 106 + 34 / 2 = 123, so the two must move together.
 */
import { box, image, label, rich, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { badge, colours, letters, pictureWindow, surface, valueIn } from '#ui/kit';

/**
 * Half the cell's 226; name, price and free word are centred on it.
 */
const MIDDLE = 113;

/** Something to take along: what it costs, how many are there and how to get it. */
export const BagItemUI = widget(
  'BagItem',
  { w: 226, h: 318 },
  {
    imgFrame: surface('cell', { w: 226, h: 318 }),
    imgIcon: pictureWindow({ x: 12, y: 12, w: 202, h: 132, pastel: 'sky' }),
    imgRare: badge({ x: 44, y: 12, text: '稀有', tone: 'violet', size: 21 }),
    plate: surface('counter', { x: 150, y: 106, w: 58, h: 34 }),
    fontNum: bigNumber({ ...valueIn('mint', 24), x: 179, y: 123, anchor: [0.5, 0.5] }),
    labName: label({ ...letters.name, size: 27, x: MIDDLE, y: 168, anchor: [0.5, 0.5] }),
    imgMoney: box(
      { x: MIDDLE, y: 206 },
      {
        icon: image({ x: -38, w: 34, h: 34, anchor: [0.5, 0.5] }),
        fontCoinNum: bigNumber({ ...letters.name, size: 27, x: -14, anchor: [0, 0.5] }),
      },
    ),
    labFree: label({ ...letters.name, size: 24, x: MIDDLE, y: 206, anchor: [0.5, 0.5] }),
    labSource: rich({
      size: 18,
      color: colours.ink2,
      leading: 3,
      valign: 'middle',
      wrap: true,
      x: 32,
      y: 230,
      w: 163,
      h: 76,
    }),
  },
);
