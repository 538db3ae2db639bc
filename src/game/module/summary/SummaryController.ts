import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import { NoticeController } from '#game/module/notice/NoticeController';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { ReplyFields } from '#protocol/routes';
import type { YearRecord } from '#protocol/routes/sumHandler';
import { ownPlayer } from '#session/ownPlayer';
import { SummaryModel } from './SummaryModel';

/** The child's birthdays: each finished year is looked back on before he grows on. */
export class SummaryController extends BaseController {
  override readonly model: SummaryModel = new SummaryModel(this);

  getModel(): SummaryModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.sumHandler.reqSumData': (reply) => this.retSumData(reply),
    // A year can end before the tables are there that it is judged by.
    onSumData: (year) => ConfigManager.getInstance().whenComplete(() => this.retYear(year)),
    'game.userHandler.ageUp': (reply) => this.retAgeUp(reply),
  };

  reqSumData(): void {
    this.sendPackFun('game.sumHandler.reqSumData', {});
  }

  private retSumData(reply: ReplyFields<'game.sumHandler.reqSumData'>): void {
    this.model.initSummaryData(reply.data);
    if (reply.data2) NoticeController.getInstance().getModel().initNoticeReward(reply.data2);
    // On a birthday the screen can be there before its data.
    const view = UIManager.getInstance().getView(ScreenId.Summary);
    if (view?.isShow) view.updateInfo();
  }

  private retYear(year: YearRecord): void {
    if (!year.uid) return;
    this.model.updateSummaryDataByAge(year);
    this.model.updateSummaryRed(true);
    if (GameUtil.onlyHomeView() && !GuideDirector.getInstance().isRunning)
      UIManager.getInstance().open(ScreenId.Summary);
  }

  /** The player has seen the year: the next one begins, if it was waiting for that. */
  reqAgeUp(): void {
    if (ownPlayer().getChange() !== GrowthChange.Birthday) {
      UIManager.getInstance().close(ScreenId.Summary);
      return;
    }
    this.ask('game.userHandler.ageUp', {});
  }

  private retAgeUp(reply: ReplyFields<'game.userHandler.ageUp'>): void {
    const user = ownPlayer();
    user.setChange(reply.if_change);
    user.setAddTime(reply.add_time);
    AgeGrowthTimer.getInstance().start();
    UIManager.getInstance().close(ScreenId.Summary);
  }
}
