import type { Tables } from '#content/table';
import { BuildType } from '#protocol/enums/BuildType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';

type DecorateRow = Tables['decorate_type'];
type TrainRow = Tables['decorate_train_type'];

export const MAX_BUILD_LEVEL = 5;

const DEFAULT_ADVERT_SECONDS = 300;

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
export function studyItemPrice(cost: number, item: Pick<TrainRow, 'add_cost'>, bought: number): number {
  return cost * (item.add_cost / 100) ** bought;
}

/** Most coins that an advertisement can stand for when a study item is bought: some time of work. */
export function advertWorth(coinsPerSecond: number, seconds: number | undefined): number {
  return coinsPerSecond * (seconds || DEFAULT_ADVERT_SECONDS);
}

/**
 * How a level of furniture is paid for. Where the host doesn't insist on advertisements, everything is sold for coins,
 * and so is what has no price of its own.
 */
export function levelPayment(row: Pick<DecorateRow, 'purchase_type'>, isForceAd: boolean): PurchaseType {
  const hasOwnWay = isForceAd && row.purchase_type !== PurchaseType.ByDefault;
  return hasOwnWay ? row.purchase_type : PurchaseType.Coin;
}

export enum GiftState {
  /** The child is too young for it. */
  Locked,
  ForSale,
  SoldOut,
}

/** `age` is the child's age in days. */
export function giftState(
  gift: Pick<Tables['gift_type'], 'unlock_exp' | 'purchase_max'>,
  bought: number,
  age: number,
): GiftState {
  if (age < gift.unlock_exp) return GiftState.Locked;
  return bought < gift.purchase_max ? GiftState.ForSale : GiftState.SoldOut;
}

/** Gifts are sold from this day of life on when the tables name none. */
export const GIFT_OPEN_DAY = 133;

/** A thing may need another one in the room first, at a certain level. */
export function isPrerequisiteMet(needed: DecorateRow | null | undefined, levelOf: (build: number) => number): boolean {
  return !needed || levelOf(needed.build_id) >= needed.lv;
}
