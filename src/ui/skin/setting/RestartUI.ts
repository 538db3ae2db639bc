import { anchor, box, label, layout, rich, timeline } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { notDeformedScreenImage } from '#script/NotDeformedScreenImage';
import { colours, mask, panel, toneButton } from '#ui/kit';

const waitingLetters = { size: 36, color: colours.ink, bold: true } as const;
/** The house on its hill, with which every life begins. */
export const DAWN = 'guideWelcome/xsyd_bg_00.png';

/** Asks whether a new life shall begin, and then shows the house where it does. */
export const RestartUI = layout(
  'Restart',
  {
    bgMask: mask(),
    dawn: notDeformedScreenImage({ skin: DAWN, anchor: [0.5, 0.5], tap: true, visible: false }),
    MIDDLE_CENTER: anchor({
      spJe: jelly(
        {},
        {
          panel: panel(
            { x: -320, y: -267, w: 640, h: 534, title: '重新开始' },
            {
              htmlContent: rich({
                size: 26,
                color: colours.ink,
                bold: true,
                leading: 20,
                align: 'center',
                valign: 'middle',
                x: 67,
                y: 90,
                w: 505,
                h: 192,
              }),
              btnConfirm: toneButton({ x: 150, y: 308, w: 340, h: 92, text: '确认重生' }),
              btnCancel: toneButton({ x: 190, y: 418, w: 260, h: 72, tone: 'milk', text: '再考虑一下' }),
            },
          ),
        },
      ),
      dic3: box(
        { y: -250, visible: false },
        {
          words: label({
            ...waitingLetters,
            text: '重置中\n请耐心等待',
            align: 'center',
            lineHeight: 56,
            anchor: [0.5, 0.5],
          }),
          dots: label({ ...waitingLetters, x: 88, y: 28, anchor: [0, 0.5] }),
        },
      ),
    }),
  },
  {
    ani1: timeline({
      fps: 12,
      tracks: {
        dawn: {
          visible: [[0, true]],
          alpha: [
            [0, 0],
            [8, 1],
          ],
        },
        'MIDDLE_CENTER > spJe': {
          alpha: [
            [0, 1],
            [8, 0],
          ],
          visible: [
            [0, true],
            [8, false],
          ],
        },
        'MIDDLE_CENTER > dic3': {
          visible: [
            [0, false],
            [8, true],
          ],
          alpha: [
            [8, 0],
            [20, 1],
          ],
        },
      },
    }),
    ani2: timeline({
      fps: 6,
      tracks: {
        'MIDDLE_CENTER > dic3 > dots': {
          text: [
            [0, ''],
            [2, '.'],
            [4, '..'],
            [6, '...'],
            [8, '....'],
            [13, '....'],
          ],
        },
      },
    }),
  },
);
