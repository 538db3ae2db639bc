import { anchor, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, mask, panel, toneButton } from '#ui/kit';
import { outdoors } from './outdoors';

/** The child is back from an outing. */
export const OutEndUI = layout('OutEnd', {
  bgMask: mask({ alpha: 1 }),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 610, title: '我回来啦' },
          {
            scenery: outdoors({ x: 62, y: 84, w: 516, h: 290 }),
            labContent: label({
              size: 29,
              color: colours.ink,
              lineHeight: 42,
              align: 'center',
              x: 320,
              y: 422,
              anchor: [0.5, 0.5],
            }),
            btnConfirm: toneButton({ x: 170, y: 472, w: 300, h: 92, text: '确定' }),
          },
        ),
      },
    ),
  }),
});
