import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { FriendDetail, FriendRecord } from '#protocol/routes/friendHandler';

export class FriendModel extends BaseModel {
  private friends: FriendRecord[] = [];
  private homes: FriendDetail[] = [];

  setFriends(friends: Collection<FriendRecord>): void {
    this.friends = Object.values(friends);
  }

  getFriends(): FriendRecord[] {
    return this.friends;
  }

  setHomes(homes: Collection<FriendDetail>): void {
    this.homes = Object.values(homes);
  }

  getHomes(): FriendDetail[] {
    return this.homes;
  }
}
