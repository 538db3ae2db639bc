import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, letters, lettersOn, mask, panel, pictureWindow, surface, toneButton } from '#ui/kit';
import { spokenWords } from '#ui/skin/common/spokenWords';

/** A teacher introduces herself and can be hired. */
export const StudySpeedUpUI = layout('StudyUp', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    imgBg: image({ skin: 'studyUp/teacher.png', y: -262, anchor: [0.5, 1] }),
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -227, w: 640, h: 556, title: '育儿专家' },
          {
            speech: surface(
              'well',
              { x: 62, y: 76, w: 516, h: 152 },
              {
                dic2: spokenWords(),
              },
            ),
            speed: pictureWindow(
              { x: 62, y: 246, w: 516, h: 138, pastel: 'sky' },
              {
                icon: image({ skin: 'icon-large/books.png', x: 66, y: 69, w: 90, h: 90, anchor: [0.5, 0.5] }),
                dic1: label({ ...letters.name, size: 28, x: 118, y: 69, anchor: [0, 0.5] }),
                labRate: label({ ...lettersOn('coral', 56), text: '200%', x: 486, y: 69, anchor: [1, 0.5] }),
              },
            ),
            btnUp: toneButton({ x: 62, y: 412, w: 246, h: 92, textSize: 34, textName: 'labText' }),
            btnFlower: toneButton({
              x: 332,
              y: 412,
              w: 246,
              h: 92,
              tone: 'rose',
              pays: 'flower',
              textSize: 34,
              textName: 'labFlowerNum',
            }),
            btnClose: closeCross({ x: 628, y: 14 }),
          },
        ),
      },
    ),
  }),
});
