import type { Tables } from '#content/table';
import { BuildType } from '#protocol/enums/BuildType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';

type DecorateRow = Tables['decorate_type'];

/** Whether the picture of a level is to be seen while the thing has reached `reached`. */
function isSeen(row: DecorateRow | null, reached: number): row is DecorateRow {
  if (!row || (!row.img && !row.coordinate)) return false;
  return row.img_displayed === 0 || reached < row.img_displayed;
}

function levelsToShow({ type, lv }: BuildRecord, study: StudyBuildState): number[] {
  if (type === BuildType.Bedroom) return Array.from({ length: lv }, (_, below) => lv - below);
  if (type === BuildType.Study) return study >= StudyBuildState.AlreadyOwned ? [Math.max(1, lv)] : [];
  return lv > 0 && (type === BuildType.ByDefault || type === BuildType.Trash) ? [lv] : [];
}

/**
 * The pictures of a thing that stand in the room. Furniture shows every level it has reached, as far as a later one
 * doesn't take its place; what is learned with stays when it is used up for good.
 */
export function picturesOf(
  build: BuildRecord,
  study: StudyBuildState,
  rowOf: (level: number) => DecorateRow | null,
): DecorateRow[] {
  return levelsToShow(build, study)
    .map(rowOf)
    .filter((row) => isSeen(row, build.lv));
}

export interface Point {
  x: number;
  y: number;
}

/** Reads "546,1262", or a size as "352:368". */
export function readPoint(text: string): Point {
  const [x = 0, y = 0] = text.split(/[,:]/).map(Number);
  return { x, y };
}

/** What hangs over somebody's head hangs so far below the point above it. */
const DROP = 30;

/** Where something hangs over the head of whoever is in this motion. */
export function overHead({ s_coordinate }: Tables['motion_type']): Point {
  const { x, y } = readPoint(s_coordinate);
  return { x, y: y + DROP };
}

/** Where a picture stands in the room. */
export function areaOf({ coordinate, img_size }: DecorateRow): { x: number; y: number; width: number; height: number } {
  const size = readPoint(img_size);
  return { ...readPoint(coordinate), width: size.x, height: size.y };
}

export const skinOf = ({ stage_id, img }: DecorateRow): string => img && `stage${stage_id}/bigIcon/${img}`;
