/*
 * Holds the row that DailyTaskBoxItemUI and StoryTaskBoxItemUI share, so that a change here moves
 * both.
 */
import { image, label } from '#engine';
import { bar, colours, pictureWindow, surface, valueIn } from '#ui/kit';
import { claim } from './claim';

/**
 * Also the size of the ground plate, which thus covers the row. The window sits centred in it: 13
 * + 120 + 13 = 146.
 */
export const taskRowSize = { w: 702, h: 146 };

/** What a task brings, what is to be done, and how far it is. */
export const taskRow = {
  ground: surface('cell', taskRowSize),
  window: pictureWindow({ x: 14, y: 13, w: 120, h: 120, pastel: 'honey' }),
  imgType: image({ x: 74, y: 56, w: 62, h: 62, anchor: [0.5, 0.5] }),
  labRewardNum: label({ ...valueIn('honey', 25), x: 74, y: 110, anchor: [0.5, 0.5] }),
  labDesc: label({
    size: 27,
    color: colours.ink,
    bold: true,
    wrap: true,
    valign: 'middle',
    lineHeight: 34,
    x: 152,
    y: 14,
    w: 350,
    h: 72,
  }),
  imgValue: bar({ x: 152, y: 96, w: 340, h: 28 }),
  ...claim(516, 34),
};
