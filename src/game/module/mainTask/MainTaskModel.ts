import { BaseModel } from '#app/base/BaseModel';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';

export class MainTaskModel extends BaseModel {
  private readonly tasks = new Map<number, MainTaskRecord>();

  setTasks(tasks: Record<string, MainTaskRecord>): void {
    this.tasks.clear();
    for (const task of Object.values(tasks)) this.tasks.set(task.order, task);
  }

  updateTask(task: MainTaskRecord): void {
    this.tasks.set(task.order, task);
  }

  getTaskInfoByOrder(order: number): MainTaskRecord | undefined {
    return this.tasks.get(order);
  }
}
