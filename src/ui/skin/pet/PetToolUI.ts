/*
 * Lays out a care dialog whose one panel serves several cases, with the button chosen to suit the
 * case. The five buttons lie on the same spot and start hidden, as does the notice imgAct at their
 * centre, so the code that fills the panel has to reveal just one of them. The figure aniAction
 * stands beside boxTool and not inside it, so it can remain in view when the panel is hidden.
 */
import { anchor, blueprint, box, component, digits, image, label, layout, rich } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { PnlAttributes } from '#game/module/pet/runtime/PnlAttributes';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { jelly } from '#game/uicustom/JellySprite';
import {
  closeCross,
  colours,
  letters,
  lettersOn,
  mask,
  panel,
  pictureWindow,
  surface,
  toneButton,
  tones,
} from '#ui/kit';

/**
 * Common place of the five buttons, centred in the panel: 170 + 300 + 170 = 640. Hidden is the
 * default, because two shown together would cover each other.
 */
const button = { x: 170, y: 552, w: 300, h: 92, visible: false };
/**
 * Shared by both gain boxes; each adds its own skin. The const assertion keeps the anchor a pair
 * instead of a number array of unknown length.
 */
const gainIcon = { x: 34, y: 28, w: 44, h: 44, anchor: [0.5, 0.5] as const };
/**
 * The size stands after the spread so that it replaces any size from letters.reward. The number
 * begins at x 64, 8 beyond the icon's right edge at 34 + 22 = 56, and grows to the right. Both
 * digits calls receive this same object, so it must not be changed.
 */
const gainValue = {
  ...letters.reward,
  size: 42,
  outline: [tones.honey.outline, 9] as const,
  x: 64,
  y: 28,
  anchor: [0, 0.5] as const,
};

/** One thing to do with the cat, or the gift it brought; afterwards the cat alone, playing. */
export const PetToolUI = layout('PetTool', {
  bgMask: mask(),
  // Over the one of the home, which shows through the mask.
  TOP_CENTER: anchor({ pnlCoin: component(() => CoinAndFlower, { x: -360, y: 152 }) }),
  MIDDLE_CENTER: anchor({
    aniAction: blueprint(() => new LivingFigure({ figureScale: 2, y: 140, visible: false })),
    boxTool: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 690, title: '照顾咖喱' },
          {
            pnlPro: component(() => PnlAttributes, { x: 62, y: 70 }),
            imgIcon: pictureWindow({ x: 222, y: 128, w: 196, h: 170, pastel: 'honey' }),
            clipVal: digits({ ...lettersOn('honey', 38), x: 404, y: 276, anchor: [1, 0.5], visible: false }),
            boxClose: box(
              { y: 308, w: 150, h: 56 },
              { icon: image({ ...gainIcon, skin: 'home/cw_icon_08.png' }), fontClose: digits(gainValue) },
            ),
            boxMood: box(
              { y: 308, w: 150, h: 56 },
              { icon: image({ ...gainIcon, skin: 'common/cw_icon_07.png' }), fontMood: digits(gainValue) },
            ),
            well: surface('well', { x: 62, y: 374, w: 516, h: 156 }),
            htmlDesc: rich({
              size: 22,
              color: colours.ink2,
              x: 78,
              y: 386,
              w: 484,
              h: 132,
              wrap: true,
              valign: 'middle',
              leading: 6,
            }),
            btnUse: toneButton({ ...button, tone: 'mint', textName: 'lblName' }),
            btnBuy: toneButton({ ...button, pays: 'coin', textName: 'fontCoin' }),
            btnFlower: toneButton({ ...button, tone: 'rose', pays: 'flower', textName: 'fontFlower' }),
            btnVideo: toneButton({ ...button, pays: 'advert', text: '免费' }),
            btnRequire: toneButton({ ...button, text: '收下' }),
            imgAct: label({
              ...letters.detail,
              x: 320,
              y: 598,
              anchor: [0.5, 0.5],
              text: '参加活动可以获得哦',
              visible: false,
            }),
          },
        ),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
  }),
});
