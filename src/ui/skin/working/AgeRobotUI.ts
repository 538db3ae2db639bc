import { anchor, digits, image, label, layout, rich } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, colours, letters, lettersOn, mask, panel, pictureWindow, surface, toneButton } from '#ui/kit';
import { spokenWords } from '#ui/skin/common/spokenWords';

/** The time robot looks over the panel and offers its help. */
export const AgeRobotUI = layout('AgeRobot', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    robot: image({ skin: 'robot/robot.png', y: -232, anchor: [0.5, 1] }),
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -227, w: 640, h: 610, title: '时间机器人' },
          {
            speech: surface(
              'well',
              { x: 62, y: 76, w: 516, h: 152 },
              {
                labWord: spokenWords(),
              },
            ),
            speed: pictureWindow(
              { x: 62, y: 246, w: 516, h: 138, pastel: 'mint' },
              {
                icon: image({ skin: 'icon-large/stopwatch.png', x: 82, y: 69, w: 104, h: 104, anchor: [0.5, 0.5] }),
                caption: label({ ...letters.name, size: 28, text: '成长速度', x: 146, y: 69, anchor: [0, 0.5] }),
                fontSpeed: digits({ ...lettersOn('mint', 56), x: 486, y: 69, anchor: [1, 0.5] }),
              },
            ),
            htmlNext: rich({ size: 25, color: colours.ink2, align: 'center', x: 62, y: 402, w: 516 }),
            btnHire: toneButton({ x: 62, y: 462, w: 246, h: 92, text: '雇佣', textSize: 34 }),
            btnFlower: toneButton({ x: 332, y: 462, w: 246, h: 92, tone: 'rose', pays: 'flower', textSize: 34 }),
            btnClose: closeCross({ x: 628, y: 14 }),
          },
        ),
      },
    ),
  }),
});
