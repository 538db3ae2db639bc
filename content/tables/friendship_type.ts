import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    friendship_type: FriendshipTypeRow;
  }
}

/** How long one waits before doing something again in a friend's home. */
export interface FriendshipTypeRow {
  type: FriendCooldownType;
  /** Seconds. */
  cd_time: number;
}

export default table('friendship_type', [
  { type: FriendCooldownType.Study, cd_time: 30 },
  { type: FriendCooldownType.Clean, cd_time: 0 },
  { type: FriendCooldownType.SendGift, cd_time: 0 },
  { type: FriendCooldownType.SendMessage, cd_time: 0 },
  { type: FriendCooldownType.PlayPet, cd_time: 30 },
]);
