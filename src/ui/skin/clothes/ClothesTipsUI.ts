/*
 * Opens a panel with a list of hints over a mask. Neither panel nor list is given a height here,
 * and the list doesn't scroll, so its rows need room in full.
 */
import { anchor, layout, list } from '#engine';
import { type ClothesHint, ClothesTipsItem } from '#game/module/clothes/runtime/ClothesTipsItem';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, mask, panel } from '#ui/kit';

/** Where to get clothes chips. */
export const ClothesTipsUI = layout('ClothesTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -227, w: 640, title: '获取碎片' },
          {
            list: list<ClothesHint, ClothesTipsItem>({
              x: 33,
              y: 84,
              w: 574,
              gapY: 12,
              scrolls: false,
              // Rows are 574 wide, which leaves 33 on both sides of the 640 panel.
              cell: () => ClothesTipsItem,
            }),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -213 }),
  }),
});
