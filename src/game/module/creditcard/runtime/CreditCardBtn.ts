import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { unlock } from '#game/module/home/runtime/homeButton';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeCreditCardUI } from '#ui/skin/home/homeButtons';
import { CreditCardController } from '../CreditCardController';

/** To the shopkeeper's book, as long as he lends something today. */
export class CreditCardBtn extends RoundButton {
  constructor() {
    super(HomeCreditCardUI);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
    const guide = GuideController.getInstance().getModel();
    const show = () => {
      this.visible =
        guide.checkGuideVisible(GuideStep.GuideAttr) && !CreditCardController.getInstance().getIsMaxCount();
    };
    show();
    listenWhileThere(this, show, EventName.CREDIT_CARD_UPDATE, EventName.UpdateToday);
    this.onTap(() => UIManager.getInstance().open(ScreenId.CreditCard));
  }
}
