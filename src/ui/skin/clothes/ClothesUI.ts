/*
 * Builds the wardrobe: tabs on top, the dressed figure with its bonuses and stage on the left, and
 * the outfits in two columns on the right. The figure, both effects and the stage plate share the
 * middle line x = -198, so they have to be moved together. labStage repeats the rectangle of
 * plateStage to centre its text on it.
 */
import type { Tables } from '#content/table';
import { anchor, component, image, label, layout, list, type View } from '#engine';
import type { Bonus } from '#game/module/clothes/clothesRules';
import { ClothesItem } from '#game/module/clothes/runtime/ClothesItem';
import { ClothesTabItem } from '#game/uicustom/ClothesTabItem';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { fullScreenImage } from '#script/FullScreenImage';
import { badge, closeCross, colours, counter, currencySkins, effect, fade, sheet, surface, toneButton } from '#ui/kit';
import { ClothesBonusUI } from './ClothesBonusUI';

/** Left the child before the mirror, right the outfits of a stage of life. */
export const ClothesUI = layout('Clothes', {
  bgMask: fullScreenImage({ skin: 'clothes/back.png', tap: true }),
  MIDDLE_CENTER: anchor({
    wall: image({ skin: 'clothes/wall.png', x: -499, y: -827 }),
    cat: image({ skin: 'clothes/cat.png', x: 129, y: -637 }),
    paper: sheet({ x: -375, y: -491, w: 750, h: 1700, title: '衣橱' }),
    listTab: list<Tables['room_type'], ClothesTabItem>({
      x: -350,
      y: -425,
      w: 700,
      h: 138,
      columns: 4,
      gapX: 8,
      gapY: 10,
      scrolls: false,
      // Four tabs fill the width exactly, 4 × 169 + 3 × 8 = 700, and the height holds two rows, 2
      // × 64 + 10 = 138. As the list doesn't scroll, a ninth tab would need more height.
      cell: () => ClothesTabItem,
    }),
    corner: image({ skin: 'clothes/corner.png', x: -351, y: -265 }),
    imgRole: image({ x: -198, y: 473, scale: 1.4, anchor: [0.5, 1] }),
    aniClothes: effect({ effect: 'puff', x: -198, y: 320, scale: 2.2 }),
    aniLight: effect({ effect: 'dress', x: -198, y: 290 }),
    tipsBuy: badge({ x: -109, y: -227, text: '试穿中', size: 25 }),
    plateReward: surface('cardSmall', { x: -333, w: 128 }),
    listReward: list<Bonus, View<typeof ClothesBonusUI>>({
      x: -333,
      y: -115,
      w: 128,
      anchor: [0, 1],
      scrolls: false,
      // The cell is the plain widget without a class of its own, hence the View type. The anchor
      // [0, 1] holds the lower edge at -115, so more bonuses make the list grow upwards.
      cell: () => ClothesBonusUI,
    }),
    plateStage: surface('counter', { x: -318, y: 503, w: 240, h: 44 }),
    labStage: label({
      size: 24,
      color: colours.ink,
      bold: true,
      align: 'center',
      valign: 'middle',
      x: -318,
      y: 503,
      w: 240,
      h: 44,
    }),
    fontChipNum: counter({ x: -325, y: 571, w: 170, skin: currencySkins.chip }),
    btnTips: toneButton({ x: -131, y: 563, w: 62, h: 62, tone: 'milk', text: '?', textSize: 38 }),
    listClothes: list<Tables['clothes_type'], ClothesItem>({
      x: -29,
      y: -265,
      w: 380,
      h: 932,
      columns: 2,
      gapX: 12,
      gapY: 12,
      clipRoom: 8,
      padEnd: 143,
      // Two outfits of 184 and the gap of 12 give the width of 380. A wider ClothesItemUI needs a
      // wider list.
      cell: () => ClothesItem,
    }),
    btnClose: closeCross({ x: 308, y: -477 }),
  }),
  BOTTOM_CENTER: anchor({ fade: fade({ x: -375, y: -47 }) }),
  TOP_LEFT: anchor({ counters: component(() => CoinAndFlower, { x: 24, y: 24 }) }),
});
