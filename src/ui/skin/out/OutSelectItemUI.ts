/*
 * Lays out a dialog for picking an item, together with the cell that its grid repeats. The grid
 * and the empty notice imgNo lie in the same space above the buttons and neither starts hidden, so
 * the code that fills listItem also has to decide which of the two is seen. The caption of
 * btnConfirm is not fixed here; it only gets the name imgConfirmText.
 */
import type { View } from '#engine';
import { anchor, box, image, label, layout, list, widget } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import type { OutItem } from '#protocol/routes/itemHandler';
import {
  badge,
  closeCross,
  colours,
  letters,
  mask,
  ownedMark,
  panel,
  pictureWindow,
  surface,
  toneButton,
} from '#ui/kit';

/**
 * Shared by the cell and its frame, so the two cannot drift apart. Three cells and two gaps fill
 * listItem exactly: 3 * 164 + 2 * 12 = 516.
 */
const CELL = { w: 164, h: 196 };

/**
 * The name is held by its middle at x 82, half of 164, so it stays centred whatever its length.
 */
export const OutSelectCellUI = widget('OutSelectCell', CELL, {
  imgFrame: surface('cell', CELL),
  imgIcon: pictureWindow({ x: 10, y: 10, w: 144, h: 124, pastel: 'sky' }),
  imgRare: badge({ x: 38, y: 12, text: '稀有', tone: 'violet', size: 19 }),
  imgSelect: ownedMark({ x: 134, y: 112 }),
  labName: label({ ...letters.name, size: 24, x: 82, y: 160, anchor: [0.5, 0.5] }),
});

/** What the child takes along, or nothing. */
export const OutSelectItemUI = layout('OutSelectItem', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 700, title: '带点什么？' },
          {
            listItem: list<OutItem, View<typeof OutSelectCellUI>>({
              x: 62,
              y: 86,
              w: 516,
              h: 440,
              columns: 3,
              gapX: 12,
              gapY: 14,
              clipRoom: 10,
              padEnd: 16,
              // Two rows need 196 + 14 + 196 = 406 of the height 440, so a third row, starting at
              // 420, shows its top edge.
              cell: () => OutSelectCellUI,
            }),
            imgNo: box(
              { x: 320, y: 290 },
              {
                bag: image({ skin: 'icon-large/backpack.png', y: -40, anchor: [0.5, 0.5] }),
                text: label({
                  size: 27,
                  color: colours.ink2,
                  bold: true,
                  text: '包里还是空的',
                  y: 70,
                  anchor: [0.5, 0.5],
                }),
              },
            ),
            btnBuy: toneButton({
              x: 62,
              y: 562,
              w: 246,
              h: 92,
              tone: 'mint',
              icon: 'icon/backpack.png',
              text: '挑道具',
            }),
            btnConfirm: toneButton({ x: 332, y: 562, w: 246, h: 92, textName: 'imgConfirmText' }),
            btnClose: closeCross({ x: 628, y: 14 }),
          },
        ),
      },
    ),
  }),
});
