import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { dayOf } from '#server/world/ServerClock';
import { TODAY } from '../driver/today';

interface Household {
  /** Level of all furniture; 0 for a room with what everybody has. */
  level?: number;
  /** How many of the things to learn with are there. */
  studyItems?: number;
  record?: Partial<PlayerRecord>;
}

/** Somebody some days into a stage, whose room is so far along. */
export function household(stage: number, { level = 0, studyItems = 0, record }: Household = {}): PlayerChange {
  const exp = record?.exp ?? tables.age_type.find((age) => age.stage_id === stage)!.exp + 20;
  // The month's pay is paid and today's special offer made, so that no screen opens by itself.
  const calm = { last_stop_work: exp, clothes_rand_num: 1 };
  return {
    record: { stage, exp, money: 12680, flower: 326, ...calm, ...record },
    sections: {
      day: dayOf(TODAY),
      ...((level || studyItems) && { room: roomOf(stage, level, studyItems) }),
    },
  };
}

function roomOf(stage: number, level: number, studyItems: number): BuildRecord[] {
  const firstLevels = tables.decorate_type.filter((row) => row.stage_id === stage && row.lv === 1);
  const learned = firstLevels.filter((row) => row.type === BuildType.Study).slice(0, studyItems);
  return firstLevels
    .filter((row) => row.type !== BuildType.Gift)
    .map((row): BuildRecord => {
      const isOwned = learned.includes(row);
      const lv = row.type === BuildType.Bedroom ? level : row.type === BuildType.Study ? Number(isOwned) : 1;
      return { build_id: row.build_id, stage, type: row.type, lv, buy: Number(isOwned), used: 0, num: 0 };
    });
}
