import type { Tables } from '#content/table';
import type { WorkSlot } from '#protocol/routes/workHandler';

type WorkRow = Tables['work_type'];

/** Coins of one payout. */
export function payout(row: WorkRow, addPercent: number): number {
  return Math.floor(row.make_coin_num * (addPercent / 100));
}

/** Coins a second that a slot brings, in whole coins. */
export function incomePerSecond(row: WorkRow, addPercent: number): number {
  return Math.floor((row.make_coin_num * (addPercent / 100)) / (row.need_time / 1000));
}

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
