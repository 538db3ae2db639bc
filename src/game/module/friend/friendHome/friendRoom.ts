import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { BuildType } from '#protocol/enums/BuildType';
import type { FriendDetail } from '#protocol/routes/friendHandler';
import type { BuildRecord } from '#protocol/routes/roomHandler';

/** What can stand in the room of a stage, as far along as this friend has come with it. His dustbin is no guest's business. */
export function furnish(stage: number, room: FriendDetail['room']): BuildRecord[] {
  const known = new Map(Object.values(room).map((build) => [build?.build_id, build]));
  const builds = new Map<number, BuildRecord>();
  for (const row of ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.DECORATE_TYPE) ?? []) {
    if (row.stage_id !== stage || row.type === BuildType.Trash || builds.has(row.build_id)) continue;
    const { lv = 0, buy = 0, used = 0 } = known.get(row.build_id) ?? {};
    builds.set(row.build_id, { build_id: row.build_id, stage, type: row.type, lv, buy, used, num: 0 });
  }
  return [...builds.values()];
}
