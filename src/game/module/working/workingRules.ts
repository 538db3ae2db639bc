import type { Tables } from '#content/table';
import type { WorkSlot } from '#protocol/routes/workHandler';

type WorkRow = Tables['work_type'];

/** The slots of a stage: those that the server doesn't know yet are locked. */
export function slotsOfStage(rows: readonly WorkRow[], known: readonly WorkSlot[], now: number): WorkSlot[] {
  const slots = new Map<number, WorkSlot>();
  for (const { work_id, stage_id } of rows) {
    if (slots.has(work_id)) continue;
    const { lv = 0, time = now, add = 100 } = known.find((slot) => slot.work_id === work_id) ?? {};
    slots.set(work_id, { work_id, stage: stage_id, lv, time, add });
  }
  return [...slots.values()];
}

/** What a slot pays at a level, and for the next one what it costs. None for level 0 and above the highest. */
export function workLevel(rows: readonly WorkRow[], workId: number, level: number): WorkRow | undefined {
  return rows.find((row) => row.work_id === workId && row.lv === level);
}

/** Coins of one payout. */
export function payout(row: WorkRow, addPercent: number): number {
  return Math.floor(row.make_coin_num * (addPercent / 100));
}

/** Coins a second that a slot brings, in whole coins. */
export function incomePerSecond(row: WorkRow, addPercent: number): number {
  return Math.floor((row.make_coin_num * (addPercent / 100)) / (row.need_time / 1000));
}

/**
 * Coins a second of all slots together. Rewards all over the game are counted in seconds of it, so it is never nothing:
 * while every slot is locked it is what the stage's first one would bring. `rows` are the stage's.
 */
export function totalIncome(rows: readonly WorkRow[], slots: readonly WorkSlot[]): number {
  const total = slots.reduce((sum, { work_id, lv, add }) => {
    const row = workLevel(rows, work_id, lv);
    return row ? sum + incomePerSecond(row, add) : sum;
  }, 0);
  return total || (rows[0] && incomePerSecond(rows[0], 100)) || 1;
}

/**
 * Pays a slot for every whole period since it was last paid, and remembers up to when. What has begun of the next
 * period stays begun.
 */
export function collectPay(slot: WorkSlot, row: WorkRow, now: number): number {
  // A clock that was set back must not keep the slot waiting for it.
  slot.time = Math.min(slot.time, now);
  const periods = Math.floor((now - slot.time) / row.need_time);
  slot.time += periods * row.need_time;
  return periods * payout(row, slot.add);
}

/** Income in percent: each step whose study item was used often enough raises it, once the slot has the step's level. */
export function bonusPercent(
  steps: readonly Tables['work_addition'][],
  level: number,
  usesOf: (buildId: number) => number,
): number {
  return steps
    .filter(({ work_lv, build_id, train_num }) => level >= work_lv && usesOf(build_id) >= train_num)
    .reduce((percent, { addition }) => percent * addition, 100);
}

const MOST_MINUTES_AWAY = 30;
/** With this many minutes everybody begins; ten levels of work add one. */
const FIRST_MINUTES_AWAY = 3;
const LEVELS_FOR_A_MINUTE = 10;

/** Seconds of full income for the time away. The higher the work, the longer it goes on by itself. */
export function paidSecondsAway(secondsAway: number, levels: readonly number[]): number {
  const sum = levels.reduce((total, level) => total + level, 0);
  const minutes = Math.min(MOST_MINUTES_AWAY, FIRST_MINUTES_AWAY + sum / LEVELS_FOR_A_MINUTE);
  return Math.min(secondsAway, minutes * 60);
}

/** The monthly bonus is the income of so many seconds: as it is, or after an advertisement. */
export const MONTH_MONEY_SECONDS = { free: 60, advert: 180 } as const;

/** Is the next monthly bonus due? Counted in the child's days. */
export function isMonthOver(day: number, lastStop: number, interval: number): boolean {
  return day >= lastStop + interval;
}
