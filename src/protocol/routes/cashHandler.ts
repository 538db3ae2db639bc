import type { CashTask } from '#protocol/enums/CashTask';
import type { TaskState } from '#protocol/enums/TaskState';

/** One step of a task that fills the red bag. */
export interface CashTaskEntry {
  /** Row of `cash_task`. */
  id: number;
  event: CashTask;
  num: number;
  /** What `num` has to reach. */
  tagv: number;
  received: TaskState;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.cashHandler.reqCashData': { body: Nothing; reply: { data: Collection<CashTaskEntry> } };
    /** Counts today's visit, once. */
    'game.cashHandler.reqCashSign': { body: Nothing; reply: { cash_sign: number } };
    /** Takes the cash of a step: the new balance, and the step as it is now. */
    'game.cashHandler.reqCashReward': { body: { id: number }; reply: { cash: number; data: CashTaskEntry } };
    /** Pays the balance out to the player's wallet. */
    'game.cashHandler.reqGetCash': { body: Nothing; reply: { cash: number } };
    'game.cashHandler.setShowRed': { body: { show: number }; reply: { show_red: number } };
  }
  interface Pushes {
    onCashData: CashTaskEntry;
  }
}
