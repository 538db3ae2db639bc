/*
 * A column of study entries, 10 apart, with 60 left free after the last one.
 */
import { list, widget } from '#engine';
import { DecorationStudyBoxItem } from '#game/module/decoration/runtime/DecorationStudyBoxItem';

export const DecorationStudyBoxUI = widget(
  'DecorationStudyBox',
  { w: 702, h: 856 },
  { listData: list({ w: 702, h: 856, gapY: 10, padEnd: 60, cell: () => DecorationStudyBoxItem }) },
);
