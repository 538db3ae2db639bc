import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { AchievementModel } from './AchievementModel';

/** Achievements and daily tasks. */
export class AchievementController extends BaseController {
  override readonly model: AchievementModel = new AchievementModel(this);

  getModel(): AchievementModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'onAchievment') this.model.updateAchievement(body);
    else if (route === 'onTaskData') this.model.updateDailyTask(body);
  }
}
