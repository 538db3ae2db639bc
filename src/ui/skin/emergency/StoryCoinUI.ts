import { anchor, image, label, layout } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { jelly } from '#game/uicustom/JellySprite';
import { badge, currencySkins, effect, letters, lettersOn, mask, panel, pictureWindow, toneButton } from '#ui/kit';
import { textLink } from '../working/textLink';

/** Somebody has brought coins. Both ways out take them, so there is no cross. */
export const StoryCoinUI = layout('StoryCoin', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    spOption: jelly(
      {},
      {
        panel: panel(
          { x: -260, y: -260, w: 520, h: 520, title: '小小收获' },
          {
            window: pictureWindow(
              { x: 62, y: 84, w: 396, h: 216, pastel: 'honey' },
              {
                aniCoin: effect({ effect: 'glow', x: 198, y: 86, scale: 1.2 }),
                left: image({ skin: currencySkins.coin, x: 108, y: 112, w: 64, h: 64, anchor: [0.5, 0.5] }),
                right: image({ skin: currencySkins.coin, x: 290, y: 112, w: 64, h: 64, anchor: [0.5, 0.5] }),
                coin: image({ skin: 'month/coin.png', x: 198, y: 86, w: 122, h: 122, anchor: [0.5, 0.5] }),
                val: bigNumber({ ...lettersOn('honey', 48), x: 198, y: 172, anchor: [0.5, 0.5] }),
              },
            ),
            btnOp1: toneButton(
              { x: 62, y: 330, w: 396, h: 100, pays: 'advert', text: '看视频领取', textSize: 36 },
              { imgFive: badge({ x: 366, y: 4, text: '×5', size: 28 }) },
            ),
            btnOp2: textLink({ x: 150, y: 434, text: '直接领取' }),
          },
        ),
        tip: label({
          ...letters.caption,
          text: '打工的总等级越高，金币就越多。',
          align: 'center',
          y: 306,
          anchor: [0.5, 0.5],
        }),
      },
    ),
  }),
});
