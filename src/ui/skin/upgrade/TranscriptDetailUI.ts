import type { Tables } from '#content/table';
import { anchor, image, label, layout, list } from '#engine';
import { TitleCell } from '#game/module/upgrade/runtime/TitleCell';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, letters, mask, panel } from '#ui/kit';

const attribute = (skin: string, x: number) => image({ skin, x, y: 100, w: 40, h: 40, anchor: [0.5, 0.5] });
const heading = (x: number) => label({ ...letters.detail, bold: true, x, y: 100, anchor: [0.5, 0.5] });

/** All titles of the child's stage, the best one first. */
export const TranscriptDetailUI = layout('TranscriptDetail', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -467, w: 640, h: 920, title: '本阶段称号' },
          {
            dic2: heading(84),
            dic1: heading(200),
            attr0: attribute('home/zjm_icon_13.png', 364),
            attr1: attribute('home/zjm_icon_14.png', 416),
            attr2: attribute('home/zjm_icon_15.png', 468),
            attr3: attribute('home/zjm_icon_16.png', 520),
            attr4: attribute('home/zjm_icon_17.png', 572),
            list: list<Tables['stage_evaluation'], TitleCell>({
              cell: () => TitleCell,
              x: 34,
              y: 130,
              w: 572,
              h: 752,
              gapY: 10,
              clipRoom: 8,
            }),
          },
        ),
        btnClose: closeCross({ x: 308, y: -453 }),
      },
    ),
  }),
});
