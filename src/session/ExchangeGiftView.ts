import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ExchangeGiftUI } from '#ui/skin/session/ExchangeGiftUI';
import { UserController } from './UserController';

/** Hands out the gift whose code the server has accepted. */
export class ExchangeGiftView extends BaseView<typeof ExchangeGiftUI> {
  constructor(layer: UILayer) {
    super(layer, ExchangeGiftUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnGift } = this.ui.MIDDLE_CENTER.boxGift;
    this.whileOpen(btnGift.onTap(() => UserController.getInstance().getExchangeGift()));
  }
}
