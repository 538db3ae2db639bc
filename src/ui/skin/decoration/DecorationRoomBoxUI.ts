/*
 * A column of room entries, 10 apart, with 60 left free after the last one.
 */
import { list, widget } from '#engine';
import { DecorationRoomBoxItem } from '#game/module/decoration/runtime/DecorationRoomBoxItem';

export const DecorationRoomBoxUI = widget(
  'DecorationRoomBox',
  { w: 702, h: 856 },
  { listData: list({ w: 702, h: 856, gapY: 10, padEnd: 60, cell: () => DecorationRoomBoxItem }) },
);
