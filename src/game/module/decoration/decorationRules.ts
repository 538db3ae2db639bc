import type { Tables } from '#content/table';
import { BuildType } from '#protocol/enums/BuildType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';

type DecorateRow = Tables['decorate_type'];
type TrainRow = Tables['decorate_train_type'];

export const MAX_BUILD_LEVEL = 5;

/** The trash can comes with the stage; nobody buys it. */
const TRASH_CANS: Readonly<Record<number, number>> = { 2: 50004, 3: 50005, 4: 50001 };

/** Everything that belongs into the room of a stage, with what the player has made of it so far. */
export function roomOfStage(
  stage: number,
  decorations: readonly DecorateRow[],
  owned: readonly BuildRecord[],
): BuildRecord[] {
  const room = new Map<number, BuildRecord>();
  for (const { build_id, stage_id, type } of decorations) {
    if (stage_id !== stage || room.has(build_id)) continue;
    const { lv = 0, buy = 0, used = 0, num = 0 } = owned.find((build) => build.build_id === build_id) ?? {};
    room.set(build_id, { build_id, stage: stage_id, type, lv, buy, used, num });
  }
  const can = TRASH_CANS[stage];
  if (can && room.size > 0) {
    const unused = { build_id: can, stage, type: BuildType.Trash, buy: 0, used: 0, num: 0 };
    room.set(can, { ...(room.get(can) ?? unused), lv: 1 });
  }
  return [...room.values()];
}

/** Whether a study item can be bought, used, or neither any more. `used` counts the uses of the current copy. */
export function studyItemState(
  item: TrainRow | null | undefined,
  build: BuildRecord | null | undefined,
  isInUse: boolean,
): StudyBuildState {
  if (!item || !build) return StudyBuildState.CanBuy;
  const isUsedUp = build.used >= item.durable;
  if (build.buy >= item.purchase_limit) return isUsedUp ? StudyBuildState.MaxLimit : StudyBuildState.AlreadyOwned;
  if (build.buy === 0) return StudyBuildState.CanBuy;
  return isUsedUp && !isInUse ? StudyBuildState.CanBuy : StudyBuildState.AlreadyOwned;
}

/** Each copy of a study item costs more than the one before. Not rounded, and without any discount. */
export function studyItemPrice(cost: number, item: TrainRow, bought: number): number {
  return cost * (item.add_cost / 100) ** bought;
}

/** A thing may need another one in the room first, at a certain level. */
export function isPrerequisiteMet(needed: DecorateRow | null | undefined, levelOf: (build: number) => number): boolean {
  return !needed || levelOf(needed.build_id) >= needed.lv;
}
