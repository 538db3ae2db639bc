import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { letters, mask, panel, pictureWindow } from '#ui/kit';
import { turning } from '#ui/skin/common/turning';

/** Something new to do with the cat. */
export const PetRewardUI = layout(
  'PetReward',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      imgLight: image({ skin: 'common/light-rays.png', y: -40, w: 900, h: 900, anchor: [0.5, 0.5] }),
      boxPanel: jelly(
        {},
        {
          panel: panel({ x: -230, y: -230, w: 460, h: 440, tap: false }),
          dic1: label({ ...letters.name, size: 36, y: -164, anchor: [0.5, 0.5] }),
          imgIcon: pictureWindow({ x: -90, y: -126, w: 180, h: 180, pastel: 'honey' }),
          txtDesc: label({ ...letters.name, size: 32, y: 92, anchor: [0.5, 0.5] }),
          labNum: label({ ...letters.name, size: 40, color: '#B4530F', text: 'x 0', y: 146, anchor: [0.5, 0.5] }),
        },
      ),
    }),
  },
  { ani1: turning('MIDDLE_CENTER > imgLight', 3.3) },
);
