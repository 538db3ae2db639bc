import { NewTurnItemUI } from '#ui/skin/turntable/NewTurnItemUI';
import type { TurntableItemInfo } from '../TurntableModel';
import { type IconPlaces, showPrize } from './showPrize';

const PLACES: IconPlaces = {
  amount: [100, 57, 1.3],
  attribute: [100, 57, 2],
  outing: [100, 76, 0.8],
  pet: [100, 76, 0.7],
};

/** A cell of the ring around the treasure. */
export class NewTurnItem extends NewTurnItemUI.Base {
  init(prize: TurntableItemInfo): void {
    showPrize(this, prize, PLACES, '+ ');
  }

  showLight(): void {
    this.imgBg.skin = 'turntableNew/zmhd_frame_10.png';
  }

  showNormal(): void {
    this.imgBg.skin = 'turntableNew/zmhd_frame_11.png';
  }
}
