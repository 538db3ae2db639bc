import { screensOf } from '#app/base/screensOf';
import { ComBigTipsView } from '#app/dialog/ComBigTipsView';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { FlowerCostView } from '#app/dialog/FlowerCostView';
import { PolicyTipsView } from '#app/dialog/PolicyTipsView';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ExchangeGiftView } from './ExchangeGiftView';
import { LoadingView } from './LoadingView';
import { RenameView } from './RenameView';
import { UserController } from './UserController';

screensOf(UserController, () => {
  const { UI_Main, UI_Popup, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Loading, new LoadingView(UI_Main));
  screens.register(ScreenId.Alert, new ComTipsView(UI_Tips));
  screens.register(ScreenId.FlowerCost, new FlowerCostView(UI_Tips));
  screens.register(ScreenId.BigAlert, new ComBigTipsView(UI_Tips));
  screens.register(ScreenId.Policy, new PolicyTipsView(UI_Tips));
  screens.register(ScreenId.Rename, new RenameView(UI_Popup));
  screens.register(ScreenId.ExchangeGift, new ExchangeGiftView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Loading]: LoadingView;
    [ScreenId.Alert]: ComTipsView;
    [ScreenId.FlowerCost]: FlowerCostView;
    [ScreenId.BigAlert]: ComBigTipsView;
    [ScreenId.Policy]: PolicyTipsView;
    [ScreenId.Rename]: RenameView;
    [ScreenId.ExchangeGift]: ExchangeGiftView;
  }
}
