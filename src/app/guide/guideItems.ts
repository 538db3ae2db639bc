import { GameUtil } from '#app/common/GameUtil';
import type { GuideActionId } from './GuideActionId';
import { type GuideItem, GuideViewType, MomState } from './GuideItem';

// The kinds of items that the guides are written with. Texts are named by their dictionary ids.

type More = Omit<GuideItem, 'id' | 'viewType' | 'word'>;

/** The mother says something. */
export const mother = (id: number, text: number, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.MomSpeak,
  word: GameUtil.getDictionaryByKey(text),
  ...more,
});

export const happyMother = (id: number, text: number, more: More = {}): GuideItem =>
  mother(id, text, { momState: MomState.Happy, ...more });

/** A finger points at a control, with a caption, until the player taps the control. */
export const finger = (id: number, text: number | undefined, locator: string, more: More = {}): GuideItem => ({
  id,
  viewType: GuideViewType.GestureAndWord,
  word: text === undefined ? '' : GameUtil.getDictionaryByKey(text),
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
