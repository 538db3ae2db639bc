import { anchor, button, image, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { mask, ribbon } from '#ui/kit';

export const ExchangeGiftUI = layout('ExchangeGift', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    imgTitle: ribbon({ text: '兑换成功', x: 0, y: -300, anchor: [0.5, 0.5] }),
    boxGift: jelly(
      {},
      {
        btnGift: button(
          { w: 320, h: 320, anchor: [0.5, 0.5] },
          { imgGift: image({ skin: 'icon-large/wrapped-gift.png', w: 300, h: 300, x: 10, y: 10 }) },
        ),
      },
    ),
  }),
});
