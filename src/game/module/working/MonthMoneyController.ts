import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { MonthMoneyModel } from './MonthMoneyModel';
import { WorkIncomeTimerManager } from './WorkIncomeTimerManager';
import { WorkingController } from './WorkingController';
import { isMonthOver } from './workingRules';

const CHANGE = 'game.userHandler.changeStopWork';

/** The father's monthly bonus, which stops work and growth until it is collected. */
export class MonthMoneyController extends BaseController {
  override readonly model: MonthMoneyModel = new MonthMoneyModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateExp, this, this.checkMonth);
  }

  getModel(): MonthMoneyModel {
    return this.model;
  }

  /** The bonus waits to be collected. Not true any more once the player has asked for it. */
  isWaiting(): boolean {
    return Boolean(ownPlayer().getStopWork()) && !this.isAsked(CHANGE);
  }

  /** 0 stops work; any other number asks for the income of so many seconds and goes on. */
  changeStopWork(double: number): void {
    this.ask(CHANGE, { double });
  }

  protected override readonly replies: ReplyTable = {
    [CHANGE]: (reply) => this.retChangeStopWork(reply),
  };

  private retChangeStopWork(reply: ReplyFields<typeof CHANGE>): void {
    ownPlayer().setStopWork(reply.stop_work);
    if (reply.stop_work === 1) this.stop(reply.last_stop_work);
    else this.goOn(reply);
  }

  private checkMonth(): void {
    if (ownPlayer().getStopWork() || this.isAsked(CHANGE)) return;
    if (isMonthOver(ownPlayer().getExp(), ownPlayer().getLastStopWork(), this.model.getIntervalTime())) {
      this.changeStopWork(0);
    }
  }

  private stop(day: number): void {
    ownPlayer().setLastStopWork(day);
    AgeGrowthTimer.getInstance().clear();
    WorkIncomeTimerManager.getInstance().clearTimers();
    if (GameUtil.onlyHomeView() && !GuideDirector.getInstance().isRunning) {
      UIManager.getInstance().open(ScreenId.MonthMoney);
    }
  }

  private goOn({ money, add_time }: { money: number; add_time: number }): void {
    GameUtil.flyTips(StringUtil.getInstance().coinImgHtml(money - ownPlayer().getMoney()));
    ownPlayer().setMoney(money);
    ownPlayer().setAddTime(add_time);
    AgeGrowthTimer.getInstance().start();
    WorkingController.getInstance().getModel().beginAnew();
    WorkIncomeTimerManager.getInstance().start();
  }
}
