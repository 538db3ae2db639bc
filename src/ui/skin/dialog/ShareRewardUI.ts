/*
 * Offers a card as the reward for sharing a screen recording. The invitation stands above, the
 * card and its description side by side in the well, and cancel and confirm below.
 */
import { anchor, component, image, label, layout } from '#engine';
import { Card } from '#game/module/card/runtime/Card';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, letters, mask, panel, surface } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Card and description both start 18 below the top of the well, and the description ends 18 above
 * its foot: -54 + 204 is 150, the foot is at 168. Move them together with the well.
 */
export const ShareRewardUI = layout('ShareReward', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -330, w: 640, h: 670, title: '分享录屏' }),
        imgShareTips: image({ skin: 'common/tc_img_01.png', x: -190, y: -150, anchor: [0.5, 0.5], scale: 0.8 }),
        labTips: label({
          ...letters.text,
          text: '分享刚才的录屏，\n就能得到这张卡片！',
          x: -100,
          y: -200,
        }),
        well: surface('well', { x: -258, y: -72, w: 516, h: 240 }),
        viewCard: component(() => Card, { x: -236, y: -54 }),
        labDesc: label({
          size: 26,
          lineHeight: 40,
          color: colours.ink,
          wrap: true,
          shrink: true,
          valign: 'middle',
          x: -64,
          y: -54,
          w: 300,
          h: 204,
        }),
        btnCancel: cancelButton({ y: 240 }),
        btnConfirm: confirmButton({ y: 240 }),
      },
    ),
  }),
});
