/*
 * The small message dialog: a cat above the panel, centred rich text, cancel and confirm, and a
 * cross as a third way out. The text is set at run time.
 */
import { anchor, box, image, layout, rich } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { closeCross, mask, panel } from '#ui/kit';
import { cancelButton, markedConfirmButton } from '#ui/skin/common/dialogButtons';

/**
 * The text box ends at y 62, with 72 down to the buttons' y of 134. Longer messages need the
 * larger `ComBigTips`, whose box is 434 high instead of 192.
 */
export const ComTipsUI = layout('ComTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -210, w: 640, h: 430, title: '小提示' }),
        cat: image({ skin: 'preLoading/cat.png', x: 6, y: -330, w: 190, h: 112, scale: 0.86 }),
        boxHtml: box(
          { x: -206, y: -130, w: 412, h: 192 },
          {
            htmlContent: rich({
              w: 412,
              size: 26,
              color: '#56463d',
              bold: true,
              align: 'center',
              wrap: true,
              leading: 20,
            }),
          },
        ),
        btnCancel: cancelButton({ y: 134 }),
        btnConfirm: markedConfirmButton(() => ShareAndAd, { y: 134 }),
        btnClose: closeCross({ x: 308, y: -196 }),
      },
    ),
  }),
});
