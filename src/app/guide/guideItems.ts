import type { TextId } from '#app/language/TextId';
import type { GuideActionId } from './GuideActionId';
import { type GuideItem, GuideViewType, MomState } from './GuideItem';

// The kinds of items that the guides are written with.

type More = Omit<GuideItem, 'id' | 'viewType' | 'word'>;

/** The mother says something. */
export const mother = (id: number, word: TextId, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.MomSpeak,
  word,
  ...more,
});

export const happyMother = (id: number, word: TextId, more: More = {}): GuideItem =>
  mother(id, word, { momState: MomState.Happy, ...more });

/** A finger points at a control, with a caption, until the player taps the control. */
export const finger = (id: number, word: TextId | undefined, locator: string, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.GestureAndWord,
  word,
  locator,
  needClickLocator: true,
  ...more,
});

export const story = (id: number, storyId: number, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.StoryGuide,
  storyId,
  ...more,
});

/** Nothing is shown, only done. */
export const quiet = (id: number, action_id: GuideActionId, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.None,
  action_id,
  ...more,
});
