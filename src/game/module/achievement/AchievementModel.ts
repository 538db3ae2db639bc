import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { AchievementRecord } from '#protocol/routes/achievmentHandler';
import type { DailyTaskRecord } from '#protocol/routes/taskHandler';

export class AchievementModel extends BaseModel {
  private readonly achievements = new Map<number, AchievementRecord>();
  private readonly dailyTasks = new Map<number, DailyTaskRecord>();

  setAchievementInfo(records: Collection<AchievementRecord>): void {
    this.achievements.clear();
    for (const record of Object.values(records)) this.updateAchievement(record);
  }

  /** Those of the present stage. */
  getAchievementInfo(): AchievementRecord[] {
    return [...this.achievements.values()];
  }

  updateAchievement(record: AchievementRecord): void {
    this.achievements.set(record.achievment_id, record);
  }

  setDailyTaskInfo(records: Collection<DailyTaskRecord>): void {
    this.dailyTasks.clear();
    for (const record of Object.values(records)) this.updateDailyTask(record);
  }

  updateDailyTask(record: DailyTaskRecord): void {
    this.dailyTasks.set(record.task_id, record);
  }

  getAchievementRed(): boolean {
    return false;
  }

  getDailyTaskRed(): boolean {
    return false;
  }
}
