import { anchor, layout, rich } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, mask, panel, pictureWindow } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/** Offers a machine that sweeps the room, for an advertisement. */
export const AutoTrashViewUI = layout('AutoTrashView', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -300, w: 640, h: 540, title: '自动扫地' }),
        machine: pictureWindow({ x: -90, y: -232, w: 180, h: 180, pastel: 'sky', skin: 'icon-large/robot.png' }),
        htmlContent: rich({
          x: -240,
          y: -30,
          w: 480,
          size: 28,
          color: colours.ink,
          bold: true,
          align: 'center',
          wrap: true,
          leading: 14,
        }),
        btnCancel: cancelButton({ y: 156 }),
        btnConfirm: confirmButton({ y: 156, pays: 'advert' }),
      },
    ),
  }),
});
