import { widget } from '#engine';
import { tab } from '#ui/kit';

export const ClothesTabItemUI = widget(
  'ClothesTabItem',
  { w: 169, h: 64 },
  // The list takes the taps.
  { btn: tab({ pill: true, w: 169, h: 64, tap: false }) },
);
