import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AddFriendView } from './AddFriendView';
import { ChallengedInfoView } from './ChallengedInfoView';
import { PkController } from './PkController';
import { PkView } from './PkView';

screensOf(PkController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Pk, new PkView(UI_Popup));
  screens.register(ScreenId.AddFriend, new AddFriendView(UI_Popup));
  screens.register(ScreenId.ChallengedInfo, new ChallengedInfoView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Pk]: PkView;
    [ScreenId.AddFriend]: AddFriendView;
    [ScreenId.ChallengedInfo]: ChallengedInfoView;
  }
}
