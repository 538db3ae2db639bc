import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ownPlayer } from '#session/ownPlayer';
import { WorkIncomeTimer } from './WorkIncomeTimer';
import { WorkingController } from './WorkingController';
import type { WorkInfo } from './WorkingModel';

/** The payouts of all slots. */
export class WorkIncomeTimerManager extends Singleton {
  private timers: WorkIncomeTimer[] = [];

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.UpdateWorkInfo, this, this.updateTimer);
  }

  start(): void {
    if (this.isStopped) return;
    this.clearTimers();
    const slots = WorkingController.getInstance().getModel().getWorkInfo();
    this.timers = slots.map((slot) => new WorkIncomeTimer(slot));
    for (const timer of this.timers) timer.updateTimer();
  }

  clearTimers(): void {
    for (const timer of this.timers) timer.clearTimer();
    this.timers = [];
  }

  private updateTimer(slot: WorkInfo): void {
    if (!this.isStopped) this.timers.find((timer) => timer.slot === slot)?.updateTimer();
  }

  /** Nothing is earned until the monthly bonus is collected. */
  private get isStopped(): boolean {
    return Boolean(ownPlayer().getStopWork());
  }
}
