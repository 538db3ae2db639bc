/*
 * Lays out a panel with the machine above and the finds below. Beside the machine, the offer with
 * btnAuto and the state with lblTime take up the same space, so only one pair should be seen at a
 * time. The panel is built at its full height; FINDS also holds the lower one, and both pairs
 * differ by 294, the 254 above the well and 40 below it. Panel and well therefore have to change
 * together. In the empty well of 174, the tips at 302 and btnTake at 348 would lie beyond its edge
 * and need hiding.
 */
import { anchor, blueprint, label, layout, list, rich } from '#engine';
import { TrashCollectItem } from '#game/module/trash/TrashCollectItem';
import { CountDownTimeLabel } from '#game/uicustom/CountDownTimeLabel';
import { ellipsis } from '#game/uicustom/EllipsisLabel';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, colours, letters, mask, panel, pictureWindow, surface, toneButton, valueIn } from '#ui/kit';

/** The second half of the panel, with the finds and without any. */
export const FINDS = { full: { panel: 748, well: 454 }, empty: { panel: 468, well: 174 } };

/** The trash can: the machine that sweeps by itself, and the lost things that turned up. */
export const TrashCollectUI = layout('TrashCollect', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: FINDS.full.panel, title: '垃圾桶' },
          {
            machine: pictureWindow({ x: 38, y: 72, w: 160, h: 160, pastel: 'sky', skin: 'icon-large/robot.png' }),
            htmlOffer: rich({
              x: 214,
              y: 74,
              w: 392,
              size: 25,
              color: colours.ink,
              bold: true,
              align: 'center',
              leading: 10,
            }),
            btnAuto: toneButton({ x: 280, y: 162, w: 260, h: 78, tone: 'rose', pays: 'flower' }),
            lblState: ellipsis({ ...letters.name, size: 28, x: 290, y: 100 }),
            lblTime: blueprint(
              () => new CountDownTimeLabel({ ...valueIn('mint', 52), x: 410, y: 182, anchor: [0.5, 0.5] }),
            ),
            boxFinds: surface(
              'well',
              { x: 30, y: 254, w: 580, h: FINDS.full.well },
              {
                txtTitle: label({ ...letters.name, size: 27, x: 24, y: 18 }),
                txtEmpty: label({ ...letters.detail, x: 290, y: 108, anchor: [0.5, 0.5] }),
                listFinds: list({
                  // One row shows at a time: a card is 226 high, and a second row would start at
                  // 235, past the height of 230. Across, 3 * 176 + 2 * 9 = 546 fills the width.
                  cell: () => TrashCollectItem,
                  x: 17,
                  y: 62,
                  w: 546,
                  h: 230,
                  columns: 3,
                  gapX: 9,
                  gapY: 9,
                }),
                htmlTips: rich({ x: 14, y: 302, w: 552, size: 24, color: colours.ink2, bold: true, align: 'center' }),
                btnTake: toneButton({ x: 160, y: 348, w: 260, h: 86, tone: 'rose', pays: 'flower' }),
              },
            ),
          },
        ),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
  }),
});
