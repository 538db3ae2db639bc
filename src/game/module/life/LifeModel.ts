import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Collection } from '#protocol/routes';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';

export class LifeModel extends BaseModel {
  private readonly tasks = new Map<number, LifeTaskRecord>();

  setLifeTaskInfo(tasks: Collection<LifeTaskRecord>): void {
    this.tasks.clear();
    for (const task of Object.values(tasks)) this.tasks.set(task.stask_id, task);
    EventCenter.event(EventName.LifeTaskRefresh);
  }

  updateLifeTask(task: LifeTaskRecord): void {
    this.tasks.set(task.stask_id, task);
    EventCenter.event(EventName.LifeTaskRefresh);
  }

  getLifeTask(id: number): LifeTaskRecord | undefined {
    return this.tasks.get(id);
  }

  /** A task's reward waits. */
  getLifeTaskRed(): boolean {
    return false;
  }
}
