import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { letters, mask, panel, pictureWindow, ribbon } from '#ui/kit';
import { turning } from '#ui/skin/common/turning';

/** Something for the next outing has come in. */
export const OutItemRewardUI = layout(
  'OutItemReward',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      shine: image({ skin: 'common/light-rays.png', y: -40, w: 900, h: 900, anchor: [0.5, 0.5] }),
      boxPanel: jelly(
        {},
        {
          panel: panel({ x: -230, y: -230, w: 460, h: 390, tap: false }),
          dic1: ribbon({ y: -264 }),
          imgIcon: pictureWindow({ x: -100, y: -140, w: 200, h: 200, pastel: 'honey' }),
          txtDesc: label({ ...letters.name, size: 34, y: 102, anchor: [0.5, 0.5] }),
        },
      ),
    }),
  },
  { ani1: turning('MIDDLE_CENTER > shine', 3.3) },
);
