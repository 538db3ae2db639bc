import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { MonthMoneyController } from './MonthMoneyController';
import { MonthMoneyView } from './MonthMoneyView';

screensOf(MonthMoneyController, () => {
  UIManager.getInstance().register(ScreenId.MonthMoney, new MonthMoneyView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.MonthMoney]: MonthMoneyView;
  }
}
