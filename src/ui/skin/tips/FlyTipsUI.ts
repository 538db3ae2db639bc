import { anchor, layout, timeline } from '#engine';
import { surface } from '#ui/kit';
import { toastText } from './FlyTipsItemUI';

export const FlyTipsUI = layout(
  'FlyTips',
  {
    MIDDLE_CENTER: anchor({
      imgBg: surface('toast', { h: 72, y: -100, anchor: [0.5, 0.5] }, { htmlContent: toastText }),
    }),
  },
  {
    ani1: timeline({
      fps: 20,
      tracks: {
        'MIDDLE_CENTER/imgBg': {
          y: [
            [0, -100],
            [15, -120],
            [50, -120],
            [65, -90],
          ],
          visible: [
            [0, true],
            [65, false],
          ],
        },
      },
    }),
  },
);
