import { anchor, blueprint, layout, rich } from '#engine';
import { ChildFigure } from '#game/uicustom/ChildFigure';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, colours, mask, panel, pictureWindow, toneButton } from '#ui/kit';

/** The ways to get energy back: a long rest for nothing, or a short one for a video or flowers. */
export const EnergyTipsUI = layout('EnergyTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 720, title: '' },
          {
            window: pictureWindow(
              { x: 62, y: 84, w: 516, h: 222, pastel: 'violet', clip: 26 },
              // In his bed, seen from above.
              { child: blueprint(() => new ChildFigure({ motion: 'sleep', x: 258, y: 276 })) },
            ),
            htmlTips: rich({
              size: 28,
              color: colours.ink,
              leading: 12,
              align: 'center',
              valign: 'middle',
              x: 62,
              y: 322,
              w: 516,
              h: 136,
            }),
            btnQuick: toneButton({ x: 62, y: 474, w: 246, h: 92, textSize: 29, pays: 'advert' }),
            btnFlower: toneButton({ x: 332, y: 474, w: 246, h: 92, textSize: 29, tone: 'rose', pays: 'flower' }),
            btnRest: toneButton({ x: 170, y: 586, w: 300, h: 84, tone: 'mint' }),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -353 }),
  }),
});
