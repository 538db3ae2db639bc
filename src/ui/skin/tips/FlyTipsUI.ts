import { anchor, layout, rich, timeline } from '#engine';
import { surface } from '#ui/kit';

export const FlyTipsUI = layout(
  'FlyTips',
  {
    MIDDLE_CENTER: anchor({
      imgBg: surface(
        'toast',
        { h: 72, y: -100, anchor: [0.5, 0.5] },
        { htmlContent: rich({ size: 30, color: '#ffffff', leading: 10, align: 'center' }) },
      ),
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
