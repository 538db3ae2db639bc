import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ActivityCompleteView } from './ActivityCompleteView';
import { ActivityController } from './ActivityController';
import { ActivityDetailView } from './ActivityDetailView';
import { ActivityFriendFragmentView } from './ActivityFriendFragmentView';
import { ActivityGiftView } from './ActivityGiftView';
import { ActivityHolidayView } from './ActivityHolidayView';
import { FragmentRewardView } from './FragmentRewardView';

screensOf(ActivityController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.ActivityHoliday, new ActivityHolidayView(UI_Popup));
  screens.register(ScreenId.ActivityDetail, new ActivityDetailView(UI_Popup));
  screens.register(ScreenId.ActivityGift, new ActivityGiftView(UI_Popup));
  screens.register(ScreenId.ActivityComplete, new ActivityCompleteView(UI_Popup));
  screens.register(ScreenId.ActivityFriendFragment, new ActivityFriendFragmentView(UI_Popup));
  screens.register(ScreenId.FragmentReward, new FragmentRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.ActivityHoliday]: ActivityHolidayView;
    [ScreenId.ActivityDetail]: ActivityDetailView;
    [ScreenId.ActivityGift]: ActivityGiftView;
    [ScreenId.ActivityComplete]: ActivityCompleteView;
    [ScreenId.ActivityFriendFragment]: ActivityFriendFragmentView;
    [ScreenId.FragmentReward]: FragmentRewardView;
  }
}
