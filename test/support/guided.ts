import { tables } from '#content/tables';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { PlayerChange } from '#server/testDoor/TestActions';

const COT = 10001;

/** A player who has the beginners' guide and those of all features behind him, and the cot that he bought in it. */
export function guided({ record, sections }: PlayerChange = {}): PlayerChange {
  return {
    record: { guide: 5, guide_func: 2 ** 14 - 1, ...record },
    sections: { room: firstRoom(), ...sections },
  };
}

const firstRoom = (): BuildRecord[] =>
  tables.decorate_type
    .filter(({ stage_id, lv }) => stage_id === 1 && lv === 1)
    .filter(({ build_id, purchase_type }) => build_id === COT || purchase_type === PurchaseType.ByDefault)
    .map(({ build_id, type }) => ({ build_id, stage: 1, type, lv: 1, buy: 0, used: 0, num: 0 }));
