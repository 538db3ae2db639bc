/*
 * Lays out a dialog that offers extra likes for watching an advert, with a cancel and a confirm
 * button over a mask.
 */
import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { letters, mask, panel, valueIn } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Positions count from the middle, so x -320 with a width of 640 centres the panel. The number 3
 * is written both in labTips and in labLike; change them together.
 */
export const FansAdUI = layout('FansAd', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -230, w: 640, h: 470, title: '再赞几张' }),
        labTips: label({
          ...letters.detail,
          bold: true,
          size: 26,
          lineHeight: 38,
          align: 'center',
          text: '观看短短的广告可以额外再获得3次点赞\n机会哦！',
          y: -92,
          anchor: [0.5, 0.5],
        }),
        imgLike: image({ skin: 'fans/tr_icon_01.png', x: -42, y: 22, w: 84, h: 84, anchor: [0.5, 0.5] }),
        labLike: label({ ...valueIn('honey', 44), text: '+3', x: 14, y: 22, anchor: [0, 0.5] }),
        btnCancel: cancelButton({ y: 150 }),
        btnConfirm: confirmButton({ y: 150 }),
      },
    ),
  }),
});
