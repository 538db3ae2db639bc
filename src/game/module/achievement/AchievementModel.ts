import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import type { Tables } from '#content/table';
import { CardController } from '#game/module/card/CardController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { HomeController } from '#game/module/home/HomeController';
import type { AttrType } from '#protocol/enums/AttrType';
import { TaskState } from '#protocol/enums/TaskState';
import type { Collection } from '#protocol/routes';
import type { AchievementRecord } from '#protocol/routes/achievmentHandler';
import type { DailyTaskRecord } from '#protocol/routes/taskHandler';
import { ownPlayer } from '#session/ownPlayer';
import { studyGoal } from './achievementRules';

export interface AchievementInfo extends AchievementRecord {
  stage_id: number;
  state: TaskState;
  /** Level of the attribute when it was last looked at. */
  lv: number;
}

export interface DailyTaskInfo extends DailyTaskRecord {
  state: TaskState;
}

/** What the server is told to look at once more; all 0 when nothing is amiss. */
export interface AchievementBug {
  id: number;
  num: number;
  card_id: number;
}

/** What there is to reach in this stage, and today's tasks. */
export class AchievementModel extends BaseModel {
  private achievementInfo: AchievementInfo[] = [];
  private dailyTaskInfo: DailyTaskInfo[] = [];
  private readonly achievementRed = new RedDot(EventName.AchievementRed);
  private readonly dailyTaskRed = new RedDot(EventName.DailyTaskRed);

  override reset(): void {
    this.achievementInfo = [];
    this.dailyTaskInfo = [];
  }

  // Achievements

  setAchievementInfo(records: Collection<AchievementRecord>): void {
    const stage = ownPlayer().getStage();
    const rows = ConfigManager.getInstance().getDataByType(ConfigTable.ACHIEVEMENT_TYPE, 'stage_id', stage, false);
    this.achievementInfo = (rows ?? []).map(({ id, stage_id }) => ({
      achievment_id: id,
      num: 0,
      stage_id,
      status: 0,
      state: TaskState.Process,
      lv: 0,
    }));
    for (const record of Object.values(records)) this.updateAchievement(record);
    this.onAttr();
  }

  updateAchievement({ achievment_id, num, status }: AchievementRecord): void {
    const info = this.getAchievementInfoById(achievment_id);
    if (!info) return;
    info.num = num;
    info.status = status;
    this.setState(info);
    this.checkAchievementRed();
  }

  /** Levels are reached while the child learns; nobody else tells. */
  onAttr(): void {
    for (const info of this.achievementInfo) {
      const row = this.getAchievementCfgById(info.achievment_id);
      if (info.state !== TaskState.Process || !row?.lv || levelOf(row.train) === info.lv) continue;
      this.setState(info);
      this.checkAchievementRed();
      EventCenter.event(EventName.AchievementRefresh);
    }
  }

  private setState(info: AchievementInfo): void {
    const row = this.getAchievementCfgById(info.achievment_id);
    if (info.status === 1) {
      info.state = TaskState.Received;
    } else if (row?.lv) {
      info.lv = levelOf(row.train);
      info.state = info.lv >= row.lv ? TaskState.Available : TaskState.Process;
    } else if (row) {
      info.state = info.num >= studyGoal(row).times ? TaskState.Available : TaskState.Process;
    }
  }

  /** Those of the present stage. */
  getAchievementInfo(): AchievementInfo[] {
    return this.achievementInfo;
  }

  getAchievementInfoById(id: number): AchievementInfo | undefined {
    return this.achievementInfo.find((info) => info.achievment_id === id);
  }

  getAchievementCfgById(id: number): Tables['achievement_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ACHIEVEMENT_TYPE, id);
  }

  /** Where a card comes from. */
  getAchievementCfgByCardId(cardId: number): Tables['achievement_type'] | null {
    return ConfigManager.getInstance().getDataByType(ConfigTable.ACHIEVEMENT_TYPE, 'card_id', cardId);
  }

  getAchievementRed(): boolean {
    return this.achievementRed.isOn;
  }

  private checkAchievementRed(): void {
    this.achievementRed.isOn = this.achievementInfo.some(({ state }) => state === TaskState.Available);
  }

  /** The first achievement that doesn't go with what the player has: studies not counted, or a card not given. */
  checkAchievementBug(): AchievementBug {
    for (const { achievment_id, num, status } of this.achievementInfo) {
      const row = this.getAchievementCfgById(achievment_id);
      if (!row) continue;
      if (status) {
        const isOwned = CardController.getInstance().getModel().getCardInfoById(row.card_id);
        if (!isOwned) return { id: achievment_id, num: 0, card_id: row.card_id };
      } else if (!row.lv) {
        const { build, times } = studyGoal(row);
        if (num < times && usesOf(build) >= times) return { id: achievment_id, num: times, card_id: 0 };
      }
    }
    return { id: 0, num: 0, card_id: 0 };
  }

  // Today's tasks

  setDailyTaskInfo(records: Collection<DailyTaskRecord>): void {
    const tasks = Object.values(records).filter((record) => record.task_id);
    this.dailyTaskInfo = tasks.map((record) => ({ ...record, state: this.dailyTaskState(record) }));
    this.checkDailyTaskRed();
  }

  updateDailyTask(record: DailyTaskRecord): void {
    const info = this.getDailyTaskInfoById(record.task_id);
    if (!info) return;
    info.num = record.num;
    info.received = record.received;
    info.state = this.dailyTaskState(info);
    this.checkDailyTaskRed();
  }

  private dailyTaskState({ task_id, num, received }: DailyTaskRecord): TaskState {
    if (received === 1) return TaskState.Received;
    const row = this.getDailyTaskCfgById(task_id);
    return row && num >= Number(row.task_condition) ? TaskState.Available : TaskState.Process;
  }

  getDailyTaskInfo(): DailyTaskInfo[] {
    return this.dailyTaskInfo;
  }

  getDailyTaskInfoById(taskId: number): DailyTaskInfo | undefined {
    return this.dailyTaskInfo.find((info) => info.task_id === taskId);
  }

  getDailyTaskCfgById(taskId: number): Tables['daily_task_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DAILY_TASK_TYPE, taskId);
  }

  getDailyTaskRed(): boolean {
    return this.dailyTaskRed.isOn;
  }

  private checkDailyTaskRed(): void {
    this.dailyTaskRed.isOn = this.dailyTaskInfo.some(({ state }) => state === TaskState.Available);
  }
}

const levelOf = (attribute: AttrType): number =>
  HomeController.getInstance().getModel().getCurAttrInfo(attribute)?.lv ?? 0;

/** How often a thing was used, all copies together. */
function usesOf(build: number): number {
  const owned = DecorationController.getInstance().getModel().getBuildInfoByBuildId(build);
  const row = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', build);
  return owned && row ? (owned.buy - 1) * row.durable + owned.used : 0;
}
