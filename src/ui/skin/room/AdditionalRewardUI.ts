import { anchor, component, label, layout, rich } from '#engine';
import { Card } from '#game/module/card/runtime/Card';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, letters, mask, panel, pictureWindow } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/** A lost thing that turned up while sweeping, to be had for an advertisement. */
export const AdditionalRewardUI = layout('AdditionalReward', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -367, w: 640, h: 620, title: '意外发现' }),
        imgIcon: pictureWindow({ x: -100, y: -290, w: 200, h: 200, pastel: 'honey' }),
        viewCard: component(() => Card, { x: -75, y: -294 }),
        txtName: label({ ...letters.name, x: 0, y: -56, anchor: [0.5, 0.5] }),
        htmlContent: rich({
          x: -250,
          y: -14,
          w: 500,
          size: 27,
          color: colours.ink,
          bold: true,
          wrap: true,
          leading: 14,
        }),
        btnCancel: cancelButton({ y: 170 }),
        btnConfirm: confirmButton({ y: 170, pays: 'advert' }),
      },
    ),
  }),
});
