import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SpecialtyAddView } from './SpecialtyAddView';
import { SpecialtyController } from './SpecialtyController';
import { SpecialtySelectCourseView } from './SpecialtySelectCourseView';
import { SpecialtySelectFriendView } from './SpecialtySelectFriendView';
import { SpecialtyTrainResultView } from './SpecialtyTrainResultView';
import { SpecialtyTrainView } from './SpecialtyTrainView';
import { SpecialtyView } from './SpecialtyView';

screensOf(SpecialtyController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Specialty, new SpecialtyView(UI_Popup));
  screens.register(ScreenId.SpecialtyAdd, new SpecialtyAddView(UI_Popup));
  screens.register(ScreenId.SpecialtySelectCourse, new SpecialtySelectCourseView(UI_Popup));
  screens.register(ScreenId.SpecialtySelectFriend, new SpecialtySelectFriendView(UI_Popup));
  screens.register(ScreenId.SpecialtyTrain, new SpecialtyTrainView(UI_Popup));
  screens.register(ScreenId.SpecialtyTrainResult, new SpecialtyTrainResultView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Specialty]: SpecialtyView;
    [ScreenId.SpecialtyAdd]: SpecialtyAddView;
    [ScreenId.SpecialtySelectCourse]: SpecialtySelectCourseView;
    [ScreenId.SpecialtySelectFriend]: SpecialtySelectFriendView;
    [ScreenId.SpecialtyTrain]: SpecialtyTrainView;
    [ScreenId.SpecialtyTrainResult]: SpecialtyTrainResultView;
  }
}
