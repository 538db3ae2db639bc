import { anchor, box, image, label, layout, list } from '#engine';
import { AttributeMark } from '#game/module/upgrade/runtime/AttributeMark';
import { jelly } from '#game/uicustom/JellySprite';
import type { AttrType } from '#protocol/enums/AttrType';
import { htmlDiv } from '#script/HtmlDiv';
import { badge, closeCross, colours, letters, mask, panel, surface, toneButton } from '#ui/kit';

const heading = (text: string, x: number, y = 31) =>
  label({ ...letters.small, size: 22, text, x, y, anchor: [0.5, 0.5] });

/** The child's report card. */
export const TranscriptUI = layout('Transcript', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -467, w: 640, h: 920, title: '成绩单' },
          {
            frame: image({ skin: 'common/pk_frame_033.png', x: 124, y: 162, w: 176, h: 176, anchor: [0.5, 0.5] }),
            imgHead: image({ x: 47, y: 85, w: 154, h: 154, clip: 36 }),
            img1: image({ skin: 'transcript/sj_frame_07.png', x: 246, y: 100, w: 36, h: 36, anchor: [0.5, 0.5] }),
            img0: image({ skin: 'icon/birthday-cake.png', x: 246, y: 100, w: 36, h: 36, anchor: [0.5, 0.5] }),
            imgEvaluation: label({ ...letters.detail, bold: true, x: 270, y: 100, anchor: [0, 0.5] }),
            labEvaluation: label({
              ...letters.name,
              size: 40,
              color: colours.ink,
              x: 228,
              y: 122,
              w: 290,
              h: 56,
              valign: 'middle',
              shrink: true,
            }),
            btnTranscript: toneButton({
              x: 524,
              y: 116,
              w: 68,
              h: 68,
              tone: 'milk',
              icon: 'home/zjm_icon_21.png',
              touch: 6,
            }),
            boxName: box(
              { x: 228, y: 188, w: 290, h: 48 },
              {
                labName: label({ ...letters.name, size: 30, y: 24, w: 210, anchor: [0, 0.5], shrink: true }),
                imgBB: label({ ...letters.detail, text: '的宝宝', y: 24, anchor: [0, 0.5] }),
              },
            ),
            btnRename: toneButton({
              x: 530,
              y: 186,
              w: 56,
              h: 56,
              tone: 'milk',
              icon: 'transcript/qm_img_01.png',
              touch: 8,
            }),
            boxSchool: surface(
              'well',
              { x: 50, y: 264, w: 540, h: 68 },
              {
                icon: image({ skin: 'icon/school.png', x: 42, y: 34, w: 46, h: 46, anchor: [0.5, 0.5] }),
                labSchoolState: label({
                  ...letters.name,
                  size: 27,
                  x: 76,
                  h: 68,
                  w: 330,
                  valign: 'middle',
                  shrink: true,
                }),
                labInSchool: badge({ x: 474, y: 34, tone: 'mint', size: 24 }),
              },
            ),
            boxMarks: surface(
              'well',
              { x: 50, y: 344, w: 540, h: 356 },
              {
                now: heading('现在', 190),
                // The whole column, which his mother points at.
                HighestLv: box({ x: 250, y: 10, w: 132, h: 336 }, { heading: heading('最佳称号', 66, 21) }),
                marks: heading('评价', 456),
                listAttr: list<AttrType, AttributeMark>({
                  cell: () => AttributeMark,
                  scrolls: false,
                  y: 54,
                  w: 540,
                  h: 290,
                }),
              },
            ),
            htmlText: htmlDiv({ size: 25, color: colours.ink2, bold: true, y: 718 }),
          },
        ),
        btnRestart: toneButton({ x: -178, y: 308, w: 184, h: 92, tone: 'mint', textName: 'dic2', anchor: [0.5, 0] }),
        btnSave: toneButton({ x: 100, y: 308, w: 340, h: 92, textName: 'dic1', anchor: [0.5, 0] }),
        btnClose: closeCross({ x: 308, y: -453 }),
      },
    ),
  }),
});
