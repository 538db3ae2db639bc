/*
 * Sets up the frame of the daily pages: a strip of tabs, the empty holder `vsMain` for the page,
 * and a cross. Beside them stands `boxEmpty`, a panel with a cat and a cross of its own, and a
 * line for tips.
 */
import { anchor, box, image, label, layout, list } from '#engine';
import { DailyTabItem, type ShownTab } from '#game/module/daily/runtime/DailyTabItem';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, letters, mask, panel } from '#ui/kit';

/** What comes back day by day, each matter on a page of its own. */
export const DailyUI = layout('Daily', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        listTab: list<ShownTab, DailyTabItem>({
          x: 262,
          y: -357,
          h: 86,
          anchor: [1, 1],
          direction: 'right',
          scrolls: false,
          // The strip is anchored at its lower right corner, so it keeps its right edge at x 262
          // however many tabs it holds.
          cell: () => DailyTabItem,
        }),
        vsMain: box({ x: -320, y: -367 }),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
    boxEmpty: panel(
      { x: -270, y: -190, w: 540, h: 330, title: '每日', tap: false },
      {
        cat: image({ skin: 'preLoading/cat.png', x: 270, y: 138, anchor: [0.5, 0.5] }),
        btnClose: closeCross({ x: 528, y: 14 }),
      },
    ),
    labTips: label({ ...letters.name, y: 66, anchor: [0.5, 0.5] }),
  }),
});
