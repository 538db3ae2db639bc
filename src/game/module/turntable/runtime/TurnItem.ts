import { TurnItemUI } from '#ui/skin/turntable/TurnItemUI';
import type { TurntableItemInfo } from '../TurntableModel';
import { type IconPlaces, showPrize } from './showPrize';

const PLACES: IconPlaces = {
  amount: [61, 71, 1],
  attribute: [61, 71, 1.5],
  outing: [61, 57, 0.7],
  pet: [61, 71, 0.6],
};

/** A slice of the wheel. */
export class TurnItem extends TurnItemUI.Base {
  init(prize: TurntableItemInfo): void {
    showPrize(this, prize, PLACES);
  }
}
