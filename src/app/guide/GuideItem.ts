import type { TextId } from '#app/language/TextId';
import type { GuideActionId } from './GuideActionId';

/** How an item is presented. */
export enum GuideViewType {
  None = 0,
  MomSpeak,
  GestureAndWord,
  StoryGuide,
  EmergencyGuide,
  StudyReward,
  ClothesReward,
}

export enum MomState {
  Normal = 1,
  Happy,
}

/** One thing that a guide shows, says or does. */
export interface GuideItem {
  id: number;
  viewType: GuideViewType;
  /** What the mother says, of the finger's caption or of the news in the notice column. */
  word?: TextId;
  momState?: MomState;
  /** The mother leaves when the item ends. */
  hideMom?: boolean;
  /** Path of the control that it points at. */
  locator?: string;
  /** Ends by a tap on that control, which does its own work too. */
  needClickLocator?: boolean;
  hideFinger?: boolean;
  /** Milliseconds before it shows. */
  delay?: number;
  /** Seconds after which it ends by itself. */
  isAutoNext?: number;
  /** Only a screen that resumes the guide ends it. */
  isWait?: boolean;
  /** Only the event CONTINUE_GUIDE ends it. */
  waitEvent?: boolean;
  /** The mask stays clear. */
  isWhite?: boolean;
  storyId?: number;
  /** An item that this says no to is passed over. */
  isPossible?: () => boolean;

  /** What a screen does when the item ends. */
  action_id?: GuideActionId;
  /** The step or feature counts as explained when the item ends. */
  save?: boolean;
  /** The guide pauses after the item, or is over when it was the last. */
  stop?: boolean;
  /** Whether the player has what the item is for. Until the server has confirmed it, the item isn't over. */
  isDone?: () => boolean;
  /** The action brings it; without this, the tapped control does. */
  isBrought?: boolean;
}
