import {
  bonusPercent,
  collectPay,
  paidSecondsAway,
  slotsOfStage,
  totalIncome,
  workLevel,
} from '#game/module/working/workingRules';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Context } from '../handler';
import { countDailyTask } from './dailyTasks';
import { eachLogin } from './moments';
import { monthCardOf } from './monthCard';
import { playerState } from './playerState';
import { roomOf } from './room';
import { talentOf } from './talents';

/** The six ways to earn of the child's stage, and what they brought while nobody was there to take it. */
export const workState = playerState('work', () => ({
  slots: [] as WorkSlot[],
  coinsWaiting: 0,
  /** For so much time away the waiting coins were paid. */
  secondsWaiting: 0,
}));

/** A playing client asks for its coins every two seconds, and about once a minute while its page is hidden. */
const AWAY_MS = 3 * 60_000;

/**
 * Brings the coins up to date: call it before they are read, spent or given, and before anything changes what work
 * pays. Each slot knows up to when it was paid, so that no time is paid twice, however often the client comes back.
 */
export function payWork(context: Context): void {
  const { player, now, tables } = context;
  const { stage, stop_work } = player.record;
  const work = workState.of(player);
  if (!stop_work) paySlots(context);
  if (work.slots[0]?.stage !== stage) work.slots = slotsOfStage(rowsOf(context), [], now);

  const room = roomOf(player);
  const usesOf = (id: number) => room.find((build) => build.build_id === id)?.num ?? 0;
  for (const slot of work.slots) {
    const steps = tables.work_addition.filter((step) => step.work_id === slot.work_id);
    slot.add = bonusPercent(steps, slot.lv, usesOf);
  }
}

eachLogin(payWork);

function paySlots(context: Context): void {
  const { player, now, tables } = context;
  const work = workState.of(player);
  const open = work.slots.filter((slot) => slot.lv > 0);
  if (open.length === 0) return;
  const collect = () =>
    open.reduce((sum, slot) => {
      const row = workLevel(tables.work_type, slot.work_id, slot.lv);
      return row ? sum + collectPay(slot, row, now) : sum;
    }, 0);

  const awayMs = now - Math.max(...open.map((slot) => slot.time));
  if (awayMs < AWAY_MS) {
    earn(context, collect());
    return;
  }
  const levels = open.map((slot) => slot.lv);
  const secondsAway = paidSecondsAway(work.secondsWaiting + awayMs / 1000, levels);
  const paidMs = Math.max(0, Math.round((secondsAway - work.secondsWaiting) * 1000));
  // For the rest of the time work stood still.
  for (const slot of open) slot.time += awayMs - paidMs;
  const bonus = talentOf(context, SpecialtyId.OfflineMoney) + (monthCardOf(context)?.outcoin_growth ?? 0);
  work.coinsWaiting += Math.floor(collect() * (1 + bonus / 100));
  work.secondsWaiting += paidMs / 1000;
}

/** Adds coins that work has brought; the day's tasks count them. */
export function earn(context: Context, coins: number): void {
  if (coins === 0) return;
  context.player.record.money += coins;
  countDailyTask(context, DailyTaskType.GetMoney, coins);
}

/** Coins a second. A reward of coins in the tables is a number of these seconds. */
export function workIncome(context: Context): number {
  payWork(context);
  return totalIncome(rowsOf(context), workState.of(context.player).slots);
}

/** Work begins anew: the time until now isn't paid. */
export function resumeWork({ player, now }: Context): void {
  for (const slot of workState.of(player).slots) slot.time = now;
}

function rowsOf({ player, tables }: Context) {
  return tables.work_type.filter((row) => row.stage_id === player.record.stage);
}
