import { firstDay, stageAt } from '#content/economy/stages';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { Player } from '../player/Player';
import { isFamily } from './isFamily';

/** How a family has furnished the room of its child's stage until now; nothing for a player. */
export function roomOfFamily({ id, record }: Player): BuildRecord[] | undefined {
  if (!isFamily(id)) return undefined;
  const { stage, exp } = record;
  const begin = firstDay(stage);
  const progress = (exp - begin) / (stageAt(stage).lastDay - begin);
  const rows = tables.decorate_type.filter((row) => row.stage_id === stage);
  const builds = rows.filter((row) => row.lv === 1 && row.type !== BuildType.Gift);
  return builds.map(({ build_id, type }, place): BuildRecord => {
    const levels = rows.filter((row) => row.build_id === build_id).length;
    // One piece after the other, and each family has taken to other ones first.
    const isThere = ((place * 5 + id) % 8) / 8 < 0.25 + progress;
    const lv = type === BuildType.Bedroom ? Math.ceil(levels * (0.2 + progress * 0.8)) : 1;
    const isStudy = type === BuildType.Study;
    return {
      build_id,
      stage,
      type,
      lv: isStudy && !isThere ? 0 : lv,
      buy: Number(isStudy && isThere),
      used: 0,
      num: 0,
    };
  });
}
