import { anchor, layout } from '#engine';
import { mask } from '#ui/kit';
import { speechBox } from '#ui/skin/common/speechBox';

/** Somebody says something at the foot of the screen. */
export const NormalStoryUI = layout('NormalStory', {
  bgMask: mask(),
  BOTTOM_CENTER: anchor({ boxStory: speechBox('') }),
});
