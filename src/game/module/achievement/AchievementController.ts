import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { AchievementModel } from './AchievementModel';

/** Achievements and daily tasks. */
export class AchievementController extends BaseController {
  override readonly model: AchievementModel = new AchievementModel(this);

  getModel(): AchievementModel {
    return this.model;
  }

  override init(): void {
    super.init();
    const events = EventCenter.getInstance();
    events.on(EventName.UpdateAttr, this.model, this.model.onAttr);
    events.on(EventName.RefreshSelfCard, this, this.checkAchievementBug);
  }

  protected override readonly replies: ReplyTable = {
    onAchievment: (achievement) => this.model.updateAchievement(achievement),
    onTaskData: (task) => this.model.updateDailyTask(task),
    'game.achievmentHandler.reqGetAchievment': (reply) => this.retGetAchievment(reply),
    'game.taskHandler.reqGetDayReward': (reply) => this.retGetDayReward(reply),
    'game.taskHandler.reqTaskData': ({ data }) => {
      this.model.setDailyTaskInfo(data);
      EventCenter.event(EventName.DailyTaskRefresh);
    },
    'game.taskHandler.reqGetReward': (reply) => this.retGetReward(reply),
    'game.achievmentHandler.sysAchievment': () => console.log('同步成就成功'),
  };

  protected override showErrorTips(): void {
    GameUtil.flyTipsByKey(TextId.notReceived);
  }

  reqGetAchievment(achievment_id: number): void {
    this.ask('game.achievmentHandler.reqGetAchievment', { achievment_id });
  }

  /** `type` is the number of the task among today's. */
  reqGetDayReward(type: number): void {
    this.ask('game.taskHandler.reqGetDayReward', { type });
  }

  /** The flowers for all of today's tasks. */
  reqGetReward(): void {
    this.ask('game.taskHandler.reqGetReward', {});
  }

  /** Today's tasks, for who plays past midnight: otherwise they come with the login. */
  reqTaskData(): void {
    this.sendPackFun('game.taskHandler.reqTaskData', {});
  }

  checkAchievementBug(): void {
    const bug = this.model.checkAchievementBug();
    if (bug.id) this.sendPackFun('game.achievmentHandler.sysAchievment', { ...bug });
  }

  /** The points are added here; a card comes by push. */
  private retGetAchievment(reply: ReplyFields<'game.achievmentHandler.reqGetAchievment'>): void {
    const achievement = reply.cur_road_blocks;
    this.model.updateAchievement(achievement);
    EventCenter.event(EventName.AchievementRefresh);
    const row = this.model.getAchievementCfgById(achievement.achievment_id);
    if (row) {
      const points = StringUtil.getInstance().attrImgHtml(row.train, row.train_reward);
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.achievementCardGained, points));
      ownPlayer().addAttr(row.train, row.train_reward);
    }
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FuncGuideIllustration);
  }

  private retGetDayReward(reply: ReplyFields<'game.taskHandler.reqGetDayReward'>): void {
    this.model.updateDailyTask(reply.cur_road_blocks);
    EventCenter.event(EventName.DailyTaskRefresh);
  }

  private retGetReward(reply: ReplyFields<'game.taskHandler.reqGetReward'>): void {
    ownPlayer().setDailyTask(reply.daily_task);
    EventCenter.event(EventName.DailyTaskRefresh);
  }
}
