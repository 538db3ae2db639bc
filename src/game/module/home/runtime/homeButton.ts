import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { GuideActionId } from '#app/guide/GuideActionId';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import type { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';

/** What the buttons around the home screen have in common. */

export interface Entrance {
  /** Step of the new player's guide from which on the button is there. */
  step?: number;
  /** Flag of the feature that a guide has to explain first. */
  feature?: number;
  /** Event at which the button pops in. */
  event?: EventName;
  /** What a guide calls to have the button pop in. */
  action?: GuideActionId;
  /** What else happens when a guide calls it. */
  onIntroduced?: () => void;
}

/** Shows a button once the player has got to know what it is for. */
export function unlock(button: Box, { step, feature, event, action, onIntroduced }: Entrance): void {
  const guide = GuideController.getInstance().getModel();
  button.visible =
    (step === undefined || guide.checkGuideVisible(step)) &&
    (feature === undefined || guide.getGuideIsCompleteById(feature));

  const popIn = () => {
    if (!button.visible) GameUtil.showScaleBig(button);
  };
  if (event !== undefined) listenWhileThere(button, popIn, event);
  if (action === undefined) return;
  const callback = () => {
    if (button.destroyed) return;
    popIn();
    AudioManager.getInstance().playSound(SoundName.BTN_DISPLAY);
    onIntroduced?.();
  };
  GuideDirector.getInstance().rigisterActionInfo({ action_id: action, callback });
}

/** Shows a red dot while there is news, and asks again at each of the events and every day. */
export function showNews(dot: Box, hasNews: () => boolean, ...events: EventName[]): void {
  const show = () => {
    dot.visible = hasNews();
  };
  show();
  listenWhileThere(dot, show, EventName.UpdateToday, ...events);
}

/** Slides the home screen's panels away and opens a screen over it. */
export function openOverHome<Id extends ScreenId>(screen: Id, ...args: OpenArguments<Id>): void {
  EventCenter.event(EventName.HomeUIHide);
  UIManager.getInstance().open(screen, null, ...args);
}

/** The same, once the guide has done its part at the same tap: it ends a step, or chooses the page that will be seen. */
export function openAfterGuide(button: Box, screen: ScreenId.Decoration | ScreenId.Working): void {
  EventCenter.event(EventName.HomeUIHide);
  clock.endOfFrame(() => UIManager.getInstance().open(screen), button);
}
