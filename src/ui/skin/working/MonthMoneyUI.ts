import { anchor, image, layout } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { jelly } from '#game/uicustom/JellySprite';
import { badge, currencySkins, lettersOn, mask, panel, pictureWindow, toneButton } from '#ui/kit';
import { textLink } from './textLink';

/** The father brings his monthly bonus home. Every way out collects it, so there is no cross. */
export const MonthMoneyUI = layout('MonthMoney', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    bag: image({ skin: 'icon-large/money-bag.png', x: -179, y: -289, w: 124, h: 124, anchor: [0.5, 0.5] }),
    father: image({ skin: 'month/father.png', y: -227, anchor: [0.5, 1] }),
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -227, w: 640, h: 552, title: '爸爸的月度奖金' },
          {
            single: pictureWindow(
              { x: 62, y: 86, w: 246, h: 208 },
              {
                coin: image({ skin: 'month/coin.png', x: 123, y: 84, w: 88, h: 88, anchor: [0.5, 0.5] }),
                fontNum: bigNumber({ ...lettersOn('honey', 42), x: 123, y: 168, anchor: [0.5, 0.5] }),
              },
            ),
            more: pictureWindow(
              { x: 332, y: 86, w: 246, h: 208, pastel: 'honey' },
              {
                left: image({ skin: currencySkins.coin, x: 54, y: 104, w: 58, h: 58, anchor: [0.5, 0.5] }),
                right: image({ skin: currencySkins.coin, x: 188, y: 104, w: 58, h: 58, anchor: [0.5, 0.5] }),
                middle: image({ skin: 'month/coin.png', x: 121, y: 80, w: 112, h: 112, anchor: [0.5, 0.5] }),
                fontMore: bigNumber({ ...lettersOn('honey', 50), x: 123, y: 166, anchor: [0.5, 0.5] }),
                badge: badge({ x: 206, y: 8, text: '×3', size: 28 }),
              },
            ),
            btnAd: toneButton({ x: 62, y: 326, w: 516, h: 104, pays: 'advert', text: '看视频领3倍', textSize: 40 }),
            btnFree: textLink({ x: 210, y: 444, text: '直接领取' }),
            btnTTFree: toneButton({ x: 170, y: 444, w: 300, h: 84, tone: 'mint', text: '直接领取' }),
          },
        ),
      },
    ),
  }),
});
