import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { GuideStep } from '#protocol/enums/GuideStep';
import { isSuccess } from '#protocol/isSuccess';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { AchievementModel } from './AchievementModel';

/** Achievements and daily tasks. */
export class AchievementController extends BaseController {
  override readonly model: AchievementModel = new AchievementModel(this);

  getModel(): AchievementModel {
    return this.model;
  }

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateAttr, this.model, this.model.onAttr);
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'onAchievment') this.model.updateAchievement(body);
    else if (route === 'onTaskData') this.model.updateDailyTask(body);
    else if (route === 'game.achievmentHandler.reqGetAchievment') this.retGetAchievment(body);
    else if (route === 'game.taskHandler.reqGetDayReward') this.retGetDayReward(body);
    else if (route === 'game.taskHandler.reqTaskData') this.retNewDay(body);
    else if (route === 'game.taskHandler.reqGetReward') this.retGetReward(body);
    else if (route === 'game.achievmentHandler.sysAchievment' && isSuccess(body)) console.log('同步成就成功');
  }

  // A second tap before the answer would be refused, and look like a failure: the busy indicator keeps it away.

  reqGetAchievment(achievment_id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.achievmentHandler.reqGetAchievment', { achievment_id });
  }

  /** `type` is the number of the task among today's. */
  reqGetDayReward(type: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.taskHandler.reqGetDayReward', { type });
  }

  /** The flowers for all of today's tasks. */
  reqGetReward(): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.taskHandler.reqGetReward', {});
  }

  /** Tasks otherwise only come with a login, which somebody who plays past midnight doesn't need. */
  checkNewDay(): void {
    if (this.model.areDailyTasksOld()) this.sendPackFun('game.taskHandler.reqTaskData', {});
  }

  private retNewDay(reply: Reply<'game.taskHandler.reqTaskData'>): void {
    if (!isSuccess(reply)) return;
    UserController.getInstance().getUserInfo().setDailyTask(0);
    this.model.setDailyTaskInfo(reply.data);
    EventCenter.event(EventName.DailyTaskRefresh);
  }

  checkAchievementBug(): void {
    const bug = this.model.checkAchievementBug();
    if (bug.id) this.sendPackFun('game.achievmentHandler.sysAchievment', { ...bug });
  }

  /** The points are added here; a card comes by push. */
  private retGetAchievment(reply: Reply<'game.achievmentHandler.reqGetAchievment'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) {
      GameUtil.flyTipsByKey(208);
      return;
    }
    const achievement = reply.cur_road_blocks;
    this.model.updateAchievement(achievement);
    EventCenter.event(EventName.AchievementRefresh);
    const row = this.model.getAchievementCfgById(achievement.achievment_id);
    if (row) {
      const points = StringUtil.getInstance().attrImgHtml(row.train, row.train_reward);
      GameUtil.flyTips(row.card_id ? StringUtil.getInstance().getStringFormatByKey(209, points) : points);
      UserController.getInstance().getUserInfo().addAttr(row.train, row.train_reward);
    }
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FuncGuideIllustration);
  }

  private retGetDayReward(reply: Reply<'game.taskHandler.reqGetDayReward'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) {
      GameUtil.flyTipsByKey(208);
      return;
    }
    this.model.updateDailyTask(reply.cur_road_blocks);
    EventCenter.event(EventName.DailyTaskRefresh);
  }

  private retGetReward(reply: Reply<'game.taskHandler.reqGetReward'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    UserController.getInstance().getUserInfo().setDailyTask(reply.daily_task);
    EventCenter.event(EventName.DailyTaskRefresh);
  }
}
