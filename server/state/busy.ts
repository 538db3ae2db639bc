import type { PlayerRecord } from '#protocol/PlayerRecord';

/** A study, an outing and a class exclude one another and any rest. */
export function isBusy(record: PlayerRecord): boolean {
  return (record.learn_id > 0 && record.learn_exp > 0) || record.out_id > 0 || record.bk_id > 0;
}
