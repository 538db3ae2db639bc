import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { showNews, unlock } from '#game/module/home/runtime/homeButton';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeMallUI } from '#ui/skin/home/homeButtons';
import { MallController } from '../MallController';

/** To the shop: with its price tags where the host can sell something. */
export class HomeMall extends RoundButton {
  constructor() {
    super(HomeMallUI);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    showNews(this.dot, () => MallController.getInstance().getModel().getShopRed(), EventName.UPDATE_SHOP_RED);
    this.onTap(() => {
      const { haveCz } = PlatformManager.getInstance().getSdk();
      UIManager.getInstance().open(haveCz ? ScreenId.Cz : ScreenId.Mall);
    });
  }
}
