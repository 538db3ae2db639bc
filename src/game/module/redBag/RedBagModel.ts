import { BaseModel } from '#app/base/BaseModel';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { CashTask } from '#protocol/enums/CashTask';
import { TaskState } from '#protocol/enums/TaskState';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';

const KINDS = [CashTask.Sign, CashTask.Wheel, CashTask.Online, CashTask.Gift, CashTask.Out, CashTask.Invite];
const DATES = 143;

/** How far the player is with what fills the red bag. */
export class RedBagModel extends BaseModel {
  private datas: CashTaskEntry[] = [];

  override reset(): void {
    this.datas = [];
  }

  getCfgById(id: number): Tables['cash_task'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CASH_TASK, id);
  }

  /** The steps of each kind. */
  getTasks(): CashTaskEntry[][] {
    return KINDS.map((kind) => this.getTaksByEvent(kind));
  }

  getTaksByEvent(kind: CashTask): CashTaskEntry[] {
    return this.datas.filter(({ event }) => event === kind);
  }

  /** The home asks anew each time it opens, and each day. */
  updateTaskProgress(entries: readonly CashTaskEntry[]): void {
    this.datas = [...entries];
    for (const kind of KINDS) EventCenter.event(EventName.UPDATE_CASH_INVITE, kind);
    this.updateRedTips();
  }

  updateTaks(entry: CashTaskEntry | undefined): void {
    const index = this.datas.findIndex(({ id }) => id === entry?.id);
    if (!entry || index < 0) return;
    const before = this.datas[index]!.received;
    this.datas[index] = entry;
    if (before !== entry.received) {
      EventCenter.event(EventName.UPDATE_REDTASK_EVENT, entry);
      EventCenter.event(EventName.UPDATE_CASH_INVITE, entry.event);
    }
    this.updateRedTips();
  }

  updateRedTips(): void {
    EventCenter.event(EventName.UPDATE_CASH_RED);
  }

  getIsRedTips(): boolean {
    return this.datas.some(({ received }) => received === TaskState.Available);
  }

  /** First and last day of the activity, such as 20210210. */
  getOpenTime(): [from: number, to: number] {
    return [configValue(DATES, 'data1'), configValue(DATES, 'data2')];
  }

  getFormatOpenTime(): string {
    return this.getOpenTime()
      .map((day) => TimeFormatter.getInstance().formatDateString(String(day)))
      .join(' - ');
  }
}
