/*
 * A column of gift entries, 10 apart, with 60 left free after the last one.
 */
import { list, widget } from '#engine';
import { DecorationGiftBoxItem } from '#game/module/decoration/runtime/DecorationGiftBoxItem';

export const DecorationGiftBoxUI = widget(
  'DecorationGiftBox',
  { w: 702, h: 856 },
  { listData: list({ w: 702, h: 856, gapY: 10, padEnd: 60, cell: () => DecorationGiftBoxItem }) },
);
