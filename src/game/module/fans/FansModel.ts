import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { FansVoteInfo } from '#protocol/routes/matchHandler';

/** The votes in the drawing contest, by who has drawn. */
export class FansModel extends BaseModel {
  private readonly fansData = new Map<string, FansVoteInfo>();

  updateFansData(votes: FansVoteInfo): void {
    this.fansData.set(votes.name, votes);
    EventCenter.event(EventName.FANS_DATA_UPDATE);
  }

  getFansDataByName(name: string): number {
    return this.fansData.get(name)?.num ?? 0;
  }
}
