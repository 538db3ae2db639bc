import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { InviteController } from './InviteController';
import { InviteView } from './InviteView';

screensOf(InviteController, () => {
  UIManager.getInstance().register(ScreenId.Invite, new InviteView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Invite]: InviteView;
  }
}
