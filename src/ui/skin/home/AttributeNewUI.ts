import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { label, list, widget } from '#engine';
import { HomeAttrItem } from '#game/module/home/runtime/HomeAttrItem';
import { letters, surface } from '#ui/kit';

/** The five attributes in two columns; the free sixth place can tell the age. */
export const AttributeNewUI = widget(
  'AttributeNew',
  { w: 591, h: 115 },
  {
    listAttr: list<AttrDisplay, HomeAttrItem>({
      cell: () => HomeAttrItem,
      columns: 2,
      gapX: 28,
      gapY: 9,
      scrolls: false,
      w: 591,
      h: 115,
    }),
    spBg: surface('track', { x: 308, y: 82, w: 280, h: 28, visible: false }),
    labExp: label({ ...letters.small, x: 308, y: 82, w: 280, h: 28, align: 'center', valign: 'middle' }),
  },
);
