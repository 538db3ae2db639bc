import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FriendAddView } from './FriendAddView';
import { FriendApplyView } from './FriendApplyView';
import { FriendController } from './FriendController';
import { FriendHomeView } from './FriendHomeView';
import { FriendIndexLayerView } from './FriendIndexLayerView';
import { FriendLoadingView } from './FriendLoadingView';
import { FriendMessageView } from './FriendMessageView';
import { FriendPetScheduleView } from './FriendPetScheduleView';
import { FriendResignView } from './FriendResignView';
import { FriendShopView } from './FriendShopView';
import { FriendStudyUseView } from './FriendStudyUseView';

screensOf(FriendController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.FriendIndexLayer, new FriendIndexLayerView(UI_Popup));
  screens.register(ScreenId.FriendAddFriend, new FriendAddView(UI_Popup));
  screens.register(ScreenId.FriendResign, new FriendResignView(UI_Popup));
  screens.register(ScreenId.FriendApply, new FriendApplyView(UI_Popup));
  screens.register(ScreenId.FriendShop, new FriendShopView(UI_Popup));
  screens.register(ScreenId.FriendLoading, new FriendLoadingView(UI_Popup));
  screens.register(ScreenId.FriendHome, new FriendHomeView(UI_Popup));
  screens.register(ScreenId.FriendStudyUse, new FriendStudyUseView(UI_Popup));
  screens.register(ScreenId.FriendPet, new FriendPetScheduleView(UI_Popup));
  screens.register(ScreenId.FriendMessage, new FriendMessageView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.FriendIndexLayer]: FriendIndexLayerView;
    [ScreenId.FriendAddFriend]: FriendAddView;
    [ScreenId.FriendResign]: FriendResignView;
    [ScreenId.FriendApply]: FriendApplyView;
    [ScreenId.FriendShop]: FriendShopView;
    [ScreenId.FriendLoading]: FriendLoadingView;
    [ScreenId.FriendHome]: FriendHomeView;
    [ScreenId.FriendStudyUse]: FriendStudyUseView;
    [ScreenId.FriendPet]: FriendPetScheduleView;
    [ScreenId.FriendMessage]: FriendMessageView;
  }
}
