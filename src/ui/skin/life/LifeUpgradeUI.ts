/*
 * Puts three conditions, the stage's collection and a confirm button on a panel above a mask. The
 * cross is a sibling of the panel inside the same jelly box, so it moves along with it.
 */
import { anchor, box, component, image, label, layout } from '#engine';
import { StageCollect } from '#game/module/home/runtime/StageCollect';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, colours, mask, panel, surface, toneButton } from '#ui/kit';

/**
 * Builds a fresh row at each call, since a box can't be shared between places. Rows are 52 high,
 * so 16, 68 and 120 join without gaps and end at 172, leaving 16 below in the well of 188.
 */
const condition = (y: number) =>
  box(
    { x: 24, y, w: 520, h: 52, tap: true },
    {
      lab: label({ size: 27, color: colours.ink, bold: true, h: 52, valign: 'middle' }),
      img: image({ x: 498, y: 26, w: 40, h: 40, anchor: [0.5, 0.5] }),
    },
  );

/** What the next stage of life asks for. */
export const LifeUpgradeUI = layout('LifeUpgrade', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -287, w: 640, h: 566, title: '进入下一阶段' },
          {
            well: surface(
              'well',
              { x: 40, y: 84, w: 561, h: 188 },
              { condition1: condition(16), condition2: condition(68), condition3: condition(120) },
            ),
            stageCollect: component(() => StageCollect, { x: 40, y: 292 }),
            btnConfirm: toneButton({ x: 170, y: 432, w: 300, h: 92, text: '下一阶段' }),
          },
        ),
        btnClose: closeCross({ x: 308, y: -273 }),
      },
    ),
  }),
});
