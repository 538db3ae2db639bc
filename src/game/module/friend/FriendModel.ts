import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import type { Collection } from '#protocol/routes';
import type { FriendDetail, FriendRecord } from '#protocol/routes/friendHandler';
import { UserController } from '#session/UserController';
import type { UserInfo } from '#session/UserInfo';

export class FriendModel extends BaseModel {
  private friends: FriendRecord[] = [];
  private homes: FriendDetail[] = [];
  /** When something was last done in a friend's home, in server seconds. */
  private readonly lastActs = new Map<FriendCooldownType, number>();

  setFriends(friends: Collection<FriendRecord>): void {
    this.friends = Object.values(friends);
  }

  getFriends(): FriendRecord[] {
    return this.friends;
  }

  /** A friend with his player record. */
  getFriendInfoByFriendId(_id: number): { user: UserInfo } | null {
    return null;
  }

  setHomes(homes: Collection<FriendDetail>): void {
    this.homes = Object.values(homes);
  }

  getHomes(): FriendDetail[] {
    return this.homes;
  }

  /** Seconds until this can be done again. */
  getAcCanDoByType(type: FriendCooldownType): number {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.FRIENDSHIP_TYPE) ?? [];
    const pause = rows.find((row) => row.type === type)?.cd_time ?? 0;
    return Math.max(0, (this.lastActs.get(type) ?? -pause) + pause - this.now);
  }

  setActTimeByType(type: FriendCooldownType): void {
    this.lastActs.set(type, this.now);
  }

  private get now(): number {
    return UserController.getInstance().getUserInfo().getServerTime();
  }
}
