import { label, widget } from '#engine';
import { colours, tab } from '#ui/kit';

export const ClothesTabItemUI = widget(
  'ClothesTabItem',
  { w: 169, h: 64 },
  {
    btn: tab({ pill: true, w: 169, h: 64 }),
    labName: label({
      size: 27,
      color: colours.ink2,
      bold: true,
      w: 169,
      h: 60,
      align: 'center',
      valign: 'middle',
      shrink: true,
    }),
  },
);
