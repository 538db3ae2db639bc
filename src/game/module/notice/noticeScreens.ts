/*
 * Makes the four screens of the log, puts them on the popup layer and registers each under its id.
 * The same ids are also tied to their view classes for the type checker.
 */
import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { NoticeController } from './NoticeController';
import { NoticeDetailView } from './NoticeDetailView';
import { NoticeRewardView } from './NoticeRewardView';
import { NoticeView } from './NoticeView';
import { UrgeView } from './UrgeView';

screensOf(NoticeController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Notice, new NoticeView(UI_Popup));
  screens.register(ScreenId.NoticeDetail, new NoticeDetailView(UI_Popup));
  screens.register(ScreenId.NoticeReward, new NoticeRewardView(UI_Popup));
  screens.register(ScreenId.Urge, new UrgeView(UI_Popup));
});

/**
 * Only types, with no effect at run time. A screen registered above needs its line here too, so
 * that its id is known with the right view.
 */
declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Notice]: NoticeView;
    [ScreenId.NoticeDetail]: NoticeDetailView;
    [ScreenId.NoticeReward]: NoticeRewardView;
    [ScreenId.Urge]: UrgeView;
  }
}
