import { blueprint, Image, type ImageOptions } from '#engine';
import { PurchaseType } from '#protocol/enums/PurchaseType';

/** The currency of a price. */
export class CostImage extends Image {
  init(type: PurchaseType): void {
    this.skin = type === PurchaseType.Flower ? 'home/zjm_icon_07.png' : 'home/zjm_icon_06.png';
  }
}

/** `imgCost: costImage({ w: 36, h: 36 })`, then `imgCost.init(PurchaseType.Flower)` */
export const costImage = (options: ImageOptions) => blueprint(() => new CostImage(options));
