import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { CreditCardState } from '#protocol/enums/CreditCardState';
import { ownPlayer } from '#session/ownPlayer';
import { CreditCardModel } from './CreditCardModel';
import { loanSum } from './loanRules';

/** Borrowing coins, which nobody asks back. */
export class CreditCardController extends BaseController {
  override readonly model: CreditCardModel = new CreditCardModel(this);
  /** Handed in at the start: work stands upon loans, which depend on it. */
  work?: { getPerSecondWorkMoney(): number };

  getModel(): CreditCardModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.borrowMoney': ({ borrow_num, borrow_first, money }) => {
      const user = ownPlayer();
      const lent = this.getCanBrorrow();
      user.updateBrrowNumber(borrow_num);
      user.updateBrorrowFirst(borrow_first);
      user.setMoney(money);
      GameUtil.flyTips(StringUtil.getInstance().coinImgHtml(lent));
      EventCenter.event(EventName.CREDIT_CARD_UPDATE);
      UIManager.getInstance().close(ScreenId.CreditCard);
    },
  };

  sendBorrow(): void {
    this.ask('game.userHandler.borrowMoney', {});
  }

  getCardState(): CreditCardState {
    return ownPlayer().getIsFirstBorrow() ? CreditCardState.HAS : CreditCardState.NEVER;
  }

  /** Coins of the next loan. */
  getCanBrorrow(): number {
    const income = this.work?.getPerSecondWorkMoney() ?? 0;
    const talent = SpecialtyController.getInstance().getModel().getCreditMoneyAdd();
    return loanSum(income, this.model.getMaxMoneyPow(), talent);
  }

  /** Loans taken today. */
  getBrorrowCount(): number {
    return ownPlayer().getBrrorwNumber();
  }

  getIsMaxCount(): boolean {
    return this.getBrorrowCount() >= this.model.getMaxBorrowCount();
  }
}
