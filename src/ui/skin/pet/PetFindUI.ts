import { anchor, blueprint, image, label, layout } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, currencySkins, letters, mask, panel, surface, toneButton } from '#ui/kit';

/** The notice about the cat that ran away. */
export const PetFindUI = layout('PetFind', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 690, title: '寻猫启事' },
          {
            paper: surface('cell', { x: 122, y: 78, w: 396, h: 290 }),
            imgPet: blueprint(() => new LivingFigure({ figureScale: 1.45, x: 310, y: 348 })),
            dic1: label({ ...letters.detail, size: 30, x: 310, y: 412, anchor: [1, 0.5] }),
            lblName: label({ ...letters.name, size: 32, x: 316, y: 412, anchor: [0, 0.5] }),
            imgCoin: image({ skin: currencySkins.coin, x: 270, y: 476, w: 52, h: 52, anchor: [0.5, 0.5] }),
            labNum: label({ ...letters.reward, size: 38, x: 306, y: 476, anchor: [0, 0.5] }),
            btnBuy: toneButton({ x: 62, y: 546, w: 246, h: 92, textName: 'dic2' }),
            btnShare: toneButton({ x: 332, y: 546, w: 246, h: 92, pays: 'advert', textName: 'dic3' }),
          },
        ),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
  }),
});
