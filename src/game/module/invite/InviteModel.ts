import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Collection } from '#protocol/routes';
import type { InviteInfo } from '#protocol/routes/inviteHandler';

/** Today's invited friends, in the order of their places. */
export class InviteModel extends BaseModel {
  private inviteInfos: InviteInfo[] = [];

  override reset(): void {
    this.inviteInfos = [];
  }

  setInviteInfos(infos: Collection<InviteInfo>): void {
    this.inviteInfos = Object.values(infos).filter((info) => info?.id);
    this.sort();
  }

  /** Somebody has come, or his reward was taken. */
  updateInviteInfo({ id, ...news }: InviteInfo): void {
    const known = this.getInviteInfoByGrid(news.grid_pos);
    if (known) Object.assign(known, news);
    else this.inviteInfos.push({ id, ...news });
    this.sort();
    EventCenter.event(EventName.RefreshInvite);
  }

  getInviteInfoByGrid(place: number): InviteInfo | undefined {
    return this.inviteInfos.find(({ grid_pos }) => grid_pos === place);
  }

  /** A reward for an invitation waits. */
  getInviteRed(): boolean {
    return this.inviteInfos.some(isWaiting);
  }

  /** How many friends stand before the first whose reward waits; all of them when none does. */
  getFirstCanReceiveReward(): number {
    const first = this.inviteInfos.findIndex(isWaiting);
    return first < 0 ? this.inviteInfos.length : first;
  }

  private sort(): void {
    this.inviteInfos.sort((one, other) => one.grid_pos - other.grid_pos);
  }
}

const isWaiting = ({ flag }: InviteInfo) => Number(flag) === 0;
