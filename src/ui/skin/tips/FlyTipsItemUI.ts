import { rich, widget } from '#engine';
import { surface } from '#ui/kit';

/** A longer line is broken: the toast would be wider than the screen. */
export const toastText = rich({ size: 30, color: '#ffffff', leading: 10, align: 'center', wrap: true, w: 642 });

/** One toast. Code gives it the size of its text. */
export const FlyTipsItemUI = widget(
  'FlyTipsItem',
  { h: 72, anchor: [0.5, 0.5] },
  {
    imgBg: surface('toast', { h: 72 }, { htmlContent: toastText }),
  },
);
