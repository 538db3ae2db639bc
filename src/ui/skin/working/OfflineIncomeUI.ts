import { anchor, box, button, component, image, label, layout } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { jelly } from '#game/uicustom/JellySprite';
import { OpenDataView } from '#game/uicustom/OpenDataView';
import { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { closeCross, colours, currencySkins, letters, lettersOn, mask, panel, pictureWindow, tones } from '#ui/kit';
import { textLink } from './textLink';

const price = (size: number, color: string) => ({ size, color, bold: true, anchor: [0, 0.5] as const });

/** The coins that came in while the player was away; the cat has slept through it all. */
export const OfflineIncomeUI = layout('Offline', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    openData: component(() => OpenDataView, { x: -355, y: 178, w: 706, h: 360 }),
    boxPanel: jelly(
      {},
      {
        spCoin: panel(
          { x: -320, y: -227, w: 640, h: 624, title: '离线收益' },
          {
            cat: image({ skin: 'offline/cat.png', x: 396, y: -32, anchor: [0.5, 1] }),
            window: pictureWindow({ x: 62, y: 84, w: 516, h: 176, pastel: 'honey' }),
            coins: box(
              { x: 200, y: 172 },
              {
                left: image({ skin: currencySkins.coin, x: -64, y: 44, w: 62, h: 62, anchor: [0.5, 0.5] }),
                middle: image({ skin: 'offline/coin.png', w: 124, h: 124, anchor: [0.5, 0.5] }),
                right: image({ skin: currencySkins.coin, x: 56, y: 50, w: 52, h: 52, anchor: [0.5, 0.5] }),
              },
            ),
            fontMoney: bigNumber({ ...letters.reward, x: 286, y: 172, anchor: [0, 0.5] }),
            btnAd: button(
              { skin: 'offline/advert.png', x: 50, y: 276, w: 270, h: 194 },
              {
                dic1: label({ ...lettersOn('violet', 38), x: 135, y: 62, anchor: [0.5, 0.5] }),
                mark: component(() => ShareAndAd, { x: 80, y: 121, anchor: [0, 0.5], scale: 0.84 }),
                dic2: label({ ...price(28, tones.violet.outline), x: 126, y: 121 }),
              },
            ),
            btnFlower: button(
              { skin: 'offline/flowers.png', x: 320, y: 276, w: 270, h: 194 },
              {
                labFlower: label({ ...lettersOn('rose', 38), text: '3倍领取', x: 135, y: 62, anchor: [0.5, 0.5] }),
                flower: image({ skin: currencySkins.flower, x: 104, y: 121, w: 40, h: 40, anchor: [0.5, 0.5] }),
                labFlowerNum: label({ ...price(30, tones.rose.outline), text: '10', x: 134, y: 121 }),
              },
            ),
            dic3: label({ size: 23, color: colours.ink2, x: 320, y: 490, anchor: [0.5, 0.5] }),
            btnClose: textLink({ x: 210, y: 522, text: '直接领取' }),
            btnClose1: closeCross({ x: 628, y: 14 }),
          },
        ),
      },
    ),
  }),
});
