import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CreditCardController } from './CreditCardController';
import { CreditCardView } from './CreditCardView';

screensOf(CreditCardController, () => {
  UIManager.getInstance().register(ScreenId.CreditCard, new CreditCardView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.CreditCard]: CreditCardView;
  }
}
