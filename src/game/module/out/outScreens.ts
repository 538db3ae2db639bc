import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideOutView } from './GuideOutView';
import { LockPhotoView } from './LockPhotoView';
import { OutBagView } from './OutBagView';
import { OutController } from './OutController';
import { OutEndView } from './OutEndView';
import { OutItemDetailView } from './OutItemDetailView';
import { OutItemRewardView } from './OutItemRewardView';
import { OutSelectItemView } from './OutSelectItemView';
import { OutStoryView } from './OutStoryView';
import { OutView } from './OutView';

screensOf(OutController, () => {
  const { UI_Popup, UI_Guide } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Out, new OutView(UI_Popup));
  screens.register(ScreenId.OutEnd, new OutEndView(UI_Popup));
  screens.register(ScreenId.OutBag, new OutBagView(UI_Popup));
  screens.register(ScreenId.OutItemDetail, new OutItemDetailView(UI_Popup));
  screens.register(ScreenId.OutSelectItem, new OutSelectItemView(UI_Popup));
  screens.register(ScreenId.OutItemReward, new OutItemRewardView(UI_Popup));
  screens.register(ScreenId.OutStory, new OutStoryView(UI_Popup));
  screens.register(ScreenId.LockPhoto, new LockPhotoView(UI_Popup));
  screens.register(ScreenId.GuideOut, new GuideOutView(UI_Guide));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Out]: OutView;
    [ScreenId.OutEnd]: OutEndView;
    [ScreenId.OutBag]: OutBagView;
    [ScreenId.OutItemDetail]: OutItemDetailView;
    [ScreenId.OutSelectItem]: OutSelectItemView;
    [ScreenId.OutItemReward]: OutItemRewardView;
    [ScreenId.OutStory]: OutStoryView;
    [ScreenId.LockPhoto]: LockPhotoView;
    [ScreenId.GuideOut]: GuideOutView;
  }
}
