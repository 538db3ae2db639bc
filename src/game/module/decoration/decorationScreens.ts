import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DecorationController } from './DecorationController';
import { DecorationView } from './DecorationView';
import { GiftDetailView } from './GiftDetailView';
import { GiftRewardView } from './GiftRewardView';
import { StudyDetailView } from './StudyDetailView';
import { StudyItemUseView } from './StudyItemUseView';
import { StudySpeedUpView } from './StudySpeedUpView';

screensOf(DecorationController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Decoration, new DecorationView(UI_Popup));
  screens.register(ScreenId.StudyDetail, new StudyDetailView(UI_Popup));
  screens.register(ScreenId.StudySpeedUp, new StudySpeedUpView(UI_Popup));
  screens.register(ScreenId.StudyItemUse, new StudyItemUseView(UI_Popup));
  screens.register(ScreenId.GiftDetail, new GiftDetailView(UI_Popup));
  screens.register(ScreenId.GiftReward, new GiftRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Decoration]: DecorationView;
    [ScreenId.StudyDetail]: StudyDetailView;
    [ScreenId.StudySpeedUp]: StudySpeedUpView;
    [ScreenId.StudyItemUse]: StudyItemUseView;
    [ScreenId.GiftDetail]: GiftDetailView;
    [ScreenId.GiftReward]: GiftRewardView;
  }
}
