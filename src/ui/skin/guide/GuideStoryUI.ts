/*
 * Places a StoryItem over a mask, starting 375 left of and 300 above the bottom centre.
 */
import { anchor, component, layout } from '#engine';
import { StoryItem } from '#game/uicustom/StoryItem';
import { mask } from '#ui/kit';

export const GuideStoryUI = layout('GuideStory', {
  bgMask: mask(),
  BOTTOM_CENTER: anchor({ viewStory: component(() => StoryItem, { x: -375, y: -300 }) }),
});
