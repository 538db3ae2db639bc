import { Singleton } from '#app/base/Singleton';

/** Watches what players could need and offers it for a limited time. There are no offers yet. */
export class TouchShopTrigger extends Singleton {
  /** The player wanted to watch an advertisement. */
  addAdvJumpNum(): void {}

  /** True when an offer was asked for. */
  checkDiscount(): boolean {
    return false;
  }
}
