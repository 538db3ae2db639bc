import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { clock } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { WorkingController } from './WorkingController';
import type { WorkInfo } from './WorkingModel';
import { payout } from './workingRules';

/** Pays one slot's coins when they are due, so that the counter moves between two answers of the server. */
export class WorkIncomeTimer {
  constructor(readonly slot: WorkInfo) {}

  /** Waits for the next payout, counted from the last one. */
  updateTimer(): void {
    this.clearTimer();
    const row = this.row;
    if (!row) return;
    const now = ownPlayer().getServerTimeMs();
    const left = this.slot.time + row.need_time - now;
    if (left > 0) clock.after(left, this.addMoney, this);
    else this.addMoney();
  }

  clearTimer(): void {
    clock.cancel(this);
  }

  private readonly addMoney = (): void => {
    const row = this.row;
    if (!row) return;
    const user = ownPlayer();
    const now = user.getServerTimeMs();
    const due = this.slot.time + row.need_time;
    // A frame late is on time, so that the next payout comes when the server counts it. After a pause one payout is
    // made and the next period begins now; the server's next answer brings the rest.
    this.slot.time = now - due < row.need_time ? due : now;
    user.changeMoney(payout(row, this.slot.add));
    EventCenter.event(EventName.GetWorkMoney, [this.slot]);
    this.updateTimer();
  };

  /** None while the slot is locked. */
  private get row() {
    return WorkingController.getInstance().getModel().getWorkCfgByIdAndLv(this.slot.work_id, this.slot.lv);
  }
}
