import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';

export class NoticeModel extends BaseModel {
  private rewarded: number[] = [];

  /** Takes over which notices have already paid their reward. */
  initNoticeReward(rewards: Record<string, { nid: number }>): void {
    this.rewarded = Object.values(rewards).map((reward) => reward.nid);
    EventCenter.event(EventName.UPDATE_REWARD_GET_INFO);
  }

  getIsRewarded(id: number): boolean {
    return this.rewarded.includes(id);
  }

  /** A notice is newer than the last one the player has seen. */
  getNeedShowNotice(): boolean {
    return false;
  }
}
