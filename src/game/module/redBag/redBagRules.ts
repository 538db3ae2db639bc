import { TaskState } from '#protocol/enums/TaskState';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';

/** What the service says of the prize pool: amounts in yuan, as texts. */
export interface PrizePool {
  remain_prize_pool?: string | null;
  init_prize_pool?: string | null;
  withdraw_money?: string | null;
}

const isNamed = (text: string | null | undefined): text is string => Boolean(text?.trim());

/** What is left of the pool, in fen. */
export function poolLeft({ remain_prize_pool, init_prize_pool, withdraw_money }: PrizePool): number {
  const pool = [remain_prize_pool, init_prize_pool].find(isNamed);
  const left = Number(pool) - Number(withdraw_money ?? 0);
  return left > 0 ? Math.floor(100 * left) : 0;
}

/** The step that a row shows: the next one to be done or claimed. */
export function shownStep(steps: readonly CashTaskEntry[]): CashTaskEntry | undefined {
  return steps.find(({ received }) => received !== TaskState.Received) ?? steps.at(-1);
}

/**
 * Who has signed in today sees what he has earned, that of earlier days first; everybody else sees what today brings. Many
 * sign in elsewhere and come here days later.
 */
export function shownSignStep(steps: readonly CashTaskEntry[], hasSigned: boolean): CashTaskEntry | undefined {
  const isOpen = (step: CashTaskEntry | undefined) => !step?.received;
  const earned = () =>
    steps.find(({ received }) => received === TaskState.Available) ??
    steps.find((_, index) => isOpen(steps[index + 1]));
  return (hasSigned ? earned() : steps.find(isOpen)) ?? steps.at(-1);
}
