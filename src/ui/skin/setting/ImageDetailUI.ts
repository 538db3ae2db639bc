import { anchor, image, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { mask } from '#ui/kit';

/** One picture, seen from near. */
export const ImageDetailUI = layout('ImageDetail', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({ boxPanel: jelly({}, { img: image({ anchor: [0.5, 0.5], clip: 18 }) }) }),
});
