import { MainTaskType } from '#protocol/enums/MainTaskType';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import type { Offer } from './Shop';

export interface Situation {
  /** Longest time in which better pay has to make up for its price. */
  worthwhile: number;
  isRoomComplete: boolean;
  /** Attributes for which there is something to study with. */
  equipped: ReadonlySet<number>;
  mainTask: MainTaskRecord | undefined;
}

/**
 * What the player wants next: the cheapest thing, where what he needs or is asked to get looks cheaper than it is. He
 * saves up for it when he can't pay it yet.
 */
export function mostWanted(offers: readonly Offer[], situation: Situation): Offer | undefined {
  let best: Offer | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const offer of offers) {
    const felt = offer.price * appeal(offer, situation);
    if (felt >= least) continue;
    best = offer;
    least = felt;
  }
  return best;
}

const NEVER = Number.POSITIVE_INFINITY;

function appeal(offer: Offer, { worthwhile, isRoomComplete, equipped, mainTask }: Situation): number {
  const isAskedFor = mainTask?.type === offer.kind && mainTask.tagk === offer.id;
  const factor = isAskedFor ? 0.5 : 1;
  switch (offer.kind) {
    case MainTaskType.WORK_LV:
      return offer.payback! > worthwhile && !isRoomComplete && !isAskedFor ? NEVER : 0.6 * factor;
    case MainTaskType.BUY_STUDY:
      return (equipped.has(offer.attribute!) ? 0.8 : 0.25) * factor;
    // Outfits are bought for pleasure, when the room is done.
    case MainTaskType.CHANGE_CLOTHES:
      return isRoomComplete ? 1 : NEVER;
    default:
      return factor;
  }
}
