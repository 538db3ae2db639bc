/*
 * A small panel around the middle of the screen whose one button uses a study item; it has no
 * cross.
 */
import { anchor, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { mask, panel, toneButton } from '#ui/kit';

export const StudyItemUseUI = layout('StudyItemUse', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -220, y: -110, w: 440, h: 220 }, { btnUse: toneButton({ x: 108, y: 64, text: '使用' }) }),
      },
    ),
  }),
});
