import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import type { Tables } from '#content/table';
import { TaskState } from '#protocol/enums/TaskState';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';

/** A task of the chain, as the server last told of it. */
export interface MainTaskInfo extends Omit<MainTaskRecord, 'stage'> {
  stage_id: number;
}

const isOpen = ({ received }: MainTaskInfo) => received === TaskState.Process || received === TaskState.Available;

/** The chain of the child's stage. The first task that isn't rewarded yet is the current one. */
export class MainTaskModel extends BaseModel {
  private taskInfo: MainTaskInfo[] = [];
  private readonly taskRed = new RedDot(EventName.MAIN_TASK_RED);

  setTaskInfo(tasks: Record<string, MainTaskRecord | undefined>): void {
    this.taskInfo = [];
    for (const task of Object.values(tasks)) if (task?.task_id) this.merge(task);
    this.tell();
  }

  updateTask(task: MainTaskRecord): void {
    this.merge(task);
    this.tell();
  }

  private merge({ stage, ...task }: MainTaskRecord): void {
    const known = this.getTaskInfoByTaskId(task.task_id);
    if (known) Object.assign(known, { num: task.num, received: task.received });
    // Others stand outside the chain.
    else if (task.order >= 1) this.taskInfo.push({ ...task, stage_id: stage });
  }

  private tell(): void {
    this.checkTaskRed();
    EventCenter.event(EventName.REFRESH_MAIN_TASK);
  }

  checkTaskRed(): void {
    const current = this.getCurTask();
    this.setTaskRed(
      this.taskInfo.some(({ order, received }) => order === current?.order && received === TaskState.Available),
    );
  }

  setTaskRed(isOn: boolean): void {
    this.taskRed.isOn = isOn;
  }

  /** Whether a reward waits. */
  getTaskRed(): boolean {
    return this.taskRed.isOn;
  }

  getTaskInfoByTaskId(id: number): MainTaskInfo | null {
    return this.taskInfo.find(({ task_id }) => task_id === id) ?? null;
  }

  getTaskInfoByOrder(order: number): MainTaskInfo | null {
    return this.taskInfo.find((task) => task.order === order) ?? null;
  }

  getCurTask(): MainTaskInfo | null {
    this.taskInfo.sort((a, b) => a.order - b.order);
    return this.taskInfo.find(isOpen) ?? null;
  }

  getTaskCfgById(id: number): Tables['mainline_task'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.MAIN_TASK, id) ?? null;
  }
}
