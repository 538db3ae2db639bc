/*
 * Shows the delivery of a gift in two steps: the speech box at the foot of the screen, then the
 * reward panel, which is hidden at first. The rays turn once in 3.3 seconds, but `ani1` does not
 * start by itself. `ani2` brings in the reward line and the hint to go on. Both timelines find
 * their controls by name, so renaming `light`, `imgReward` or `imgContinue` means changing the
 * tracks too.
 */
import { anchor, box, component, image, label, layout, timeline } from '#engine';
import { BattleResultItem } from '#game/module/battle/runtime/BattleResultItem';
import { jelly } from '#game/uicustom/JellySprite';
import { letters, lettersOn, mask, panel, surface, valueIn } from '#ui/kit';
import { speechBox } from '#ui/skin/common/speechBox';
import { turning } from '#ui/skin/common/turning';

/** A gift is delivered with a few words, then it is unpacked. */
export const GiftRewardUI = layout(
  'GiftReward',
  {
    bgMask: mask(),
    BOTTOM_CENTER: anchor({ spContent: speechBox('npc/npc_normal011.jpg') }),
    MIDDLE_CENTER: anchor({
      spReward: jelly(
        { visible: false },
        {
          panel: panel(
            { x: -320, y: -227, w: 640, h: 470, title: '' },
            {
              light: image({ skin: 'common/light-rays.png', x: 320, y: 168, w: 420, h: 420, anchor: [0.5, 0.5] }),
              imgRewardIcon: image({ x: 320, y: 168, w: 200, h: 200, anchor: [0.5, 0.5] }),
              dic1: label({ ...valueIn('mint', 28), x: 62, y: 296, anchor: [0, 0.5] }),
              well: surface('well', { x: 50, y: 320, w: 540, h: 100 }),
              viewAttr: component(() => BattleResultItem, { x: 66, y: 352, scale: 0.86 }),
            },
          ),
          imgReward: box(
            { y: 300, visible: false },
            { labRewardContent: label({ ...lettersOn('honey', 34), anchor: [0.5, 0.5] }) },
          ),
          imgContinue: label({
            ...letters.caption,
            size: 26,
            text: '点击任意处继续',
            y: 366,
            anchor: [0.5, 0.5],
            visible: false,
          }),
        },
      ),
    }),
  },
  {
    ani1: turning('light', 3.3, false),
    ani2: timeline({ fps: 24, tracks: { imgReward: fadeIn(), imgContinue: fadeIn() } }),
  },
);

/**
 * Shows a hidden control at frame 0 with alpha 0, then raises it to 1 by frame 10, about 0.4
 * seconds at 24 frames a second. It has to stay a function declaration: the layout above calls it
 * while the module loads, when a `const` would not be set yet.
 */
function fadeIn() {
  return {
    visible: [[0, true]],
    alpha: [
      [0, 0],
      [10, 1],
    ],
  } as const;
}
