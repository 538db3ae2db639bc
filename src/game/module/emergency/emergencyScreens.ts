import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CircleImageDetailView } from './CircleImageDetailView';
import { CircleView } from './CircleView';
import { CircleWriteCommentView } from './CircleWriteCommentView';
import { EmergencyController } from './EmergencyController';
import { StoryCoinView } from './StoryCoinView';
import { StoryView } from './StoryView';

screensOf(EmergencyController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Story, new StoryView(UI_Popup));
  screens.register(ScreenId.StoryCoin, new StoryCoinView(UI_Popup));
  screens.register(ScreenId.Circle, new CircleView(UI_Popup));
  screens.register(ScreenId.CircleImgDetail, new CircleImageDetailView(UI_Popup));
  screens.register(ScreenId.CircleWriteComment, new CircleWriteCommentView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Story]: StoryView;
    [ScreenId.StoryCoin]: StoryCoinView;
    [ScreenId.Circle]: CircleView;
    [ScreenId.CircleImgDetail]: CircleImageDetailView;
    [ScreenId.CircleWriteComment]: CircleWriteCommentView;
  }
}
