import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { TODAY } from '../driver/today';
import { guided } from './guided';

const COT = 10001;
const PHONE = 20003;

/** Somebody who has just come to a step of the beginners' guide, with all that the ones before have brought. */
export function arrivedAt(step: number): PlayerChange {
  const room = (guided().sections!.room as BuildRecord[]).map((build) =>
    build.build_id === COT ? { ...build, lv: step > 1 ? 1 : 0 } : build,
  );
  const phone = { build_id: PHONE, stage: 1, type: 2, lv: step > 3 ? 1 : 0, buy: step > 3 ? 1 : 0, num: 0 };
  const slots = [1, 2, 3, 4, 5, 6].map(
    (work_id): WorkSlot => ({ work_id, stage: 1, lv: step > 2 && work_id === 1 ? 2 : 0, time: TODAY, add: 100 }),
  );
  return {
    record: { guide: step - 1, guide_func: 0, money: step > 1 ? 0 : 100, energy_num: 100, learn_id: 0, learn_exp: 0 },
    sections: {
      room: [...room, { ...phone, used: step > 4 ? 1 : 0 }],
      work: { slots, coinsWaiting: 0, secondsWaiting: 0 },
    },
  };
}
