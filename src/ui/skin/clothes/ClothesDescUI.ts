import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { badge, closeCross, colours, mask, panel, pictureWindow, ribbon, timePill, toneButton } from '#ui/kit';
import { descriptionLabel } from '#ui/skin/common/descriptionLabel';
import { turning } from '#ui/skin/common/turning';

/** A special outfit that can only be had for a short time. */
export const ClothesDescUI = layout(
  'ClothesDesc',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      aniLight: image({ skin: 'common/light-rays.png', y: -60, w: 1100, h: 1100, anchor: [0.5, 0.5] }),
      boxPanel: jelly(
        {},
        {
          panel: panel(
            { x: -320, y: -367, w: 640, h: 774 },
            {
              lblName: ribbon({ x: 320, y: -34, text: '', tone: 'violet' }),
              window: pictureWindow({ x: 62, y: 84, w: 516, h: 410, pastel: 'violet' }),
              imgIcon: image({ x: 320, y: 476, anchor: [0.5, 1] }),
              spFlag: badge({ x: 108, y: 118, text: '限时', tone: 'violet', size: 25 }),
              lblTime: timePill({ x: 500, y: 118, value: '00:00', tone: 'violet', size: 25 }),
              lblDesc: descriptionLabel(514),
              lblCound: label({ size: 24, color: colours.ink2, bold: true, x: 320, y: 722, anchor: [0.5, 0.5] }),
              btnGet: toneButton({ x: 170, y: 612, w: 300, h: 92, textName: 'dic1' }),
            },
          ),
        },
      ),
      btnClose: closeCross({ x: 308, y: -353 }),
    }),
  },
  {
    ani1: turning('MIDDLE_CENTER > aniLight', 16),
  },
);
