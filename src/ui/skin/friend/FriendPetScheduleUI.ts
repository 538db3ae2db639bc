/*
 * Lays out the dialog for tending a friend's cat: a window with the living figure, a line of text,
 * and a row of things to do, all inside one panel. Their positions count from the panel's corner,
 * so x 320 is its middle, while the close button is placed from the middle of the screen.
 */
import type { Tables } from '#content/table';
import { anchor, blueprint, label, layout, list } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { FriendPetItem } from '#game/module/friend/runtime/FriendPetItem';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, letters, mask, panel, pictureWindow } from '#ui/kit';

/** A friend's cat, and all that it likes. */
export const FriendPetScheduleUI = layout('FriendPetSchedule', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 740, title: '照顾咖喱' },
          {
            rug: pictureWindow({ x: 42, y: 74, w: 556, h: 320, pastel: 'mint' }),
            cat: blueprint(() => new LivingFigure({ figureScale: 1.5, x: 320, y: 372 })),
            dic1: label({ ...letters.detail, bold: true, size: 26, x: 320, y: 430, anchor: [0.5, 0.5] }),
            list: list<Tables['cat_inter'], FriendPetItem>({
              x: 42,
              y: 468,
              w: 556,
              h: 222,
              gapX: 14,
              direction: 'right',
              clipRoom: 8,
              // Three cells of 176 with two gaps of 14 fill the width of 556 exactly.
              cell: () => FriendPetItem,
            }),
          },
        ),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
  }),
});
