import { BaseModel } from '#app/base/BaseModel';
import type { ShopType } from '#protocol/enums/ShopType';

export class MallModel extends BaseModel {
  private freeRewards: Record<string, { num: number; time: number }> = {};

  setFreeRewards(rewards: Record<string, { num: number; time: number }>): void {
    this.freeRewards = rewards;
  }

  /** How often today, and when last, a free reward was taken. */
  getFreeReward(type: ShopType): { num: number; time: number } {
    return this.freeRewards[type] ?? { num: 0, time: 0 };
  }
}
