import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { Box } from '#engine';
import { CreditCardController } from '#game/module/creditcard/CreditCardController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ownPlayer } from '#session/ownPlayer';
import { WorkingModel } from './WorkingModel';

/** Work slots and their income. */
export class WorkingController extends BaseController {
  override readonly model: WorkingModel = new WorkingModel(this);

  getModel(): WorkingModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.workHandler.reqAddWorkLv': ({ money, cur_road_blocks }) => {
      if (money) ownPlayer().changeMoney(-money);
      this.model.updateWorkInfo(cur_road_blocks);
    },
  };

  /** Unlocks or improves a slot; the server knows the price. */
  reqAddWorkLv(work_id: number): void {
    this.sendPackFun('game.workHandler.reqAddWorkLv', { work_id });
  }

  /** The player wants a slot's next level. Coins fly up from the button when he gets it. */
  upgrade({ id, name }: Tables['work_image'], button: Box): void {
    const slot = this.model.getWorkInfoById(id);
    const offer = slot && this.model.getOffer(slot);
    if (!offer) {
      console.error('nextlvinfo error');
      return;
    }
    const buy = () => {
      this.reqAddWorkLv(id);
      GameUtil.showMoneyEffect(button, 10, 250);
    };
    if (offer.isForAdvert) {
      this.watchAdvert(buy);
    } else if (offer.isAffordable) {
      buy();
      EventCenter.event(EventName.TRACK, ['make_money', name, slot.lv + 1, offer.price]);
    } else {
      this.offerLoan();
    }
  }

  private watchAdvert(then: () => void): void {
    const host = PlatformManager.getInstance().getSdk();
    const watch = () => host.splittingProcess(AdReason.WorkUpgrade, then);
    if (!host.asksBeforeUpgradeVideo) watch();
    else GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.watchVideoToUpgrade, watch, null, null, true);
  }

  private offerLoan(): void {
    if (!CreditCardController.getInstance().getIsMaxCount()) {
      const screens = UIManager.getInstance();
      screens.open(ScreenId.CreditCard, () => screens.close(ScreenId.Working), true);
    }
    GameUtil.flyTipsByKey(TextId.notEnoughCoinsNow);
  }

  checkWorkingRed(): void {
    this.model.checkWorkingRed();
  }
}
