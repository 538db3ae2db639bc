import { BaseModel } from '#app/base/BaseModel';

export class RankModel extends BaseModel {
  /** Gifts of host friends that wait to be collected. */
  getFriendGiftNum(): number {
    return 0;
  }

  /** Reads the gifts of host friends, which only one host keeps. */
  updateUserInteractiveStorage(): void {}
}
