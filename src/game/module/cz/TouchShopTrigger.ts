import { Singleton } from '#app/base/Singleton';

/** Watches what players could need and offers it for a limited time. There are no offers yet. */
export class TouchShopTrigger extends Singleton {
  /** The player wanted to watch an advertisement. */
  addAdvJumpNum(): void {}

  /** The player tried an outfit on. */
  addGiftClothes(): void {}

  /** The player lost a battle. */
  addCardsNum(): void {}

  /** True when the first reward of a stage's chain has brought an offer. `order` is the task's place in the chain. */
  checkFirstPack(_order: number): boolean {
    return false;
  }

  /** True when an offer was asked for. */
  checkDiscount(): boolean {
    return false;
  }
}
