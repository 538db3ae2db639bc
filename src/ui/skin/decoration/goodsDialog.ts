import { anchor, label, layout, type View } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { pointingFinger } from '#game/uicustom/PointingFinger';
import { closeCross, letters, mask, panel, pictureWindow, ribbon, surface, toneButton } from '#ui/kit';
import { descriptionLabel } from '#ui/skin/common/descriptionLabel';

/**
 * The dialog about one thing: its picture, what it does and asks for, and a button. Its lower half moves with the number
 * of lines, see `layFoot`.
 */
export const goodsDialog = (name: string, buttonWidth = 300) =>
  layout(name, {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      boxPanel: jelly(
        {},
        {
          panel: panel(
            { x: -320, y: -367, w: 640, h: 624 },
            {
              txtName: ribbon({ x: 320, y: -34 }),
              imgIcon: pictureWindow({ x: 62, y: 84, w: 516, h: 222, fill: 0.77 }),
              txtDesc: descriptionLabel(332),
              boxCondition: surface('well', { x: 62, y: 430, w: 516, h: 28 }),
              btnBuy: toneButton({
                x: 320,
                w: buttonWidth,
                h: 92,
                anchor: [0.5, 0.5],
                textSize: 38,
                textName: 'fontCoin',
              }),
              btnAd: toneButton({
                x: 320,
                w: buttonWidth,
                h: 92,
                anchor: [0.5, 0.5],
                pays: 'advert',
                text: '看视频购买',
                visible: false,
              }),
              txtNotEnough: label({ ...letters.lacking, x: 320, anchor: [0.5, 0.5], visible: false }),
              // From below, so that the button can still be read.
              spFinger: pointingFinger({ x: 450, scale: 0.6, hand: 'up', visible: false }),
            },
          ),
        },
      ),
      btnClose: closeCross({ x: 308, y: -353 }),
    }),
  });

export type GoodsDialog = View<ReturnType<typeof goodsDialog>>;
