/*
 * The large message dialog: rich text in the middle, cancel and confirm below, and no cross,
 * unlike `ComTips`. The text is set at run time.
 */
import { anchor, box, layout, rich } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { mask, panel } from '#ui/kit';
import { cancelButton, markedConfirmButton } from '#ui/skin/common/dialogButtons';

/**
 * The text box is centred, from -279 to 279, and ends at y 184. That leaves 76 down to the
 * buttons' y of 260.
 */
export const ComBigTipsUI = layout('ComBigTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -330, y: -330, w: 660, h: 680, title: '小提示' }),
        boxHtml: box(
          { x: -279, y: -250, w: 558, h: 434 },
          {
            htmlContent: rich({
              w: 558,
              size: 24,
              color: '#56463d',
              bold: true,
              align: 'center',
              valign: 'middle',
              wrap: true,
              leading: 20,
            }),
          },
        ),
        btnCancel: cancelButton({ y: 260 }),
        btnConfirm: markedConfirmButton(() => ShareAndAd, { y: 260 }),
      },
    ),
  }),
});
