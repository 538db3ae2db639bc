import type { Tables } from '#content/table';
import { CashTask } from '#protocol/enums/CashTask';
import { TaskState } from '#protocol/enums/TaskState';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { eachDay } from './moments';
import { playerState } from './playerState';
import { countedBefore } from './playTime';

/** What the player has done for the red bag, and which steps were paid. */
export const cashState = playerState(
  'cash',
  () => ({ counts: {} as Partial<Record<CashTask, number>>, claimed: [] as number[], onlineBefore: 0 }),
  { kept: true },
);

/** What is shared out among all players, in fen. */
const PRIZE_POOL = 2_000_000;

/** What is left of it. All players have it in common. */
export const prizePoolState = playerState('prizePool', () => PRIZE_POOL, { kept: true });

/** Value of the column `type` of tasks that begin anew each day. */
const DAILY = 1;

eachDay(({ player, tables }) => {
  const state = cashState.of(player);
  const daily = tables.cash_task.filter(({ type }) => type === DAILY);
  for (const { event } of daily) delete state.counts[event as CashTask];
  state.claimed = state.claimed.filter((id) => !daily.some((row) => row.id === id));
  state.onlineBefore = countedBefore(player.record);
});

export function isCashTime({ tables, today }: Context): boolean {
  const { data1 = 0, data2 = 0 } = tables.config.get(143) ?? {};
  return data1 <= Number(today) && Number(today) <= data2;
}

export function cashEntry({ player }: Context, { id, event, num: tagv }: Tables['cash_task']): CashTaskEntry {
  const { claimed } = cashState.of(player);
  const num = progressOf(player, event);
  const received = claimed.includes(id) ? TaskState.Received : num >= tagv ? TaskState.Available : TaskState.Process;
  return { id, event, num, tagv, received };
}

function progressOf(player: Player, event: CashTask): number {
  const { counts, onlineBefore } = cashState.of(player);
  if (event === CashTask.Online) return Math.floor((player.record.onLineTime - onlineBefore) / 60);
  if (event === CashTask.Invite) return player.record.cash_invite;
  return counts[event] ?? 0;
}

/** The player has done once more what fills the red bag. */
export function countForCash(context: Context, event: CashTask): void {
  if (!isCashTime(context)) return;
  const { counts } = cashState.of(context.player);
  counts[event] = (counts[event] ?? 0) + 1;
  tellCashStep(context, event);
}

/** Tells of the step that the player is at. */
export function tellCashStep(context: Context, event: CashTask): void {
  const entries = context.tables.cash_task.filter((row) => row.event === event).map((row) => cashEntry(context, row));
  const step = entries.find(({ received }) => received !== TaskState.Received);
  if (step) context.push('onCashData', step);
}
