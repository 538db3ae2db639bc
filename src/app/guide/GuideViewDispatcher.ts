import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type GuideItem, GuideViewType } from './GuideItem';

type GuideScreen =
  ScreenId.GuideWordAndGesture | ScreenId.GuideStory | ScreenId.GuideStudyReward | ScreenId.GuideClothesReward;

/** The screen on which each kind of item is shown. */
const screens: Partial<Record<GuideViewType, GuideScreen>> = {
  [GuideViewType.MomSpeak]: ScreenId.GuideWordAndGesture,
  [GuideViewType.GestureAndWord]: ScreenId.GuideWordAndGesture,
  [GuideViewType.StoryGuide]: ScreenId.GuideStory,
  [GuideViewType.StudyReward]: ScreenId.GuideStudyReward,
  [GuideViewType.ClothesReward]: ScreenId.GuideClothesReward,
};

/** Shows each item of a guide on the screen for its kind. */
export class GuideViewDispatcher extends Singleton {
  showGuideView(item: GuideItem): void {
    this.closeView(item.viewType);
    const screen = screens[item.viewType];
    if (screen) UIManager.getInstance().open(screen, null, item);
    else if (item.viewType === GuideViewType.EmergencyGuide) EventCenter.event(EventName.NewGuideEvent, [item]);
  }

  /** Closes what the last item was shown on, unless the next one goes on there. */
  closeView(next: GuideViewType): void {
    for (const screen of new Set(Object.values(screens))) {
      if (screen !== screens[next]) UIManager.getInstance().close(screen);
    }
  }
}
