import type { FriendRecord, FriendRequest } from '#protocol/routes/friendHandler';
import { playerState } from './playerState';

/** Friends and those who would like to be. */
export const friendState = playerState(
  'friends',
  () => ({ friends: [] as FriendRecord[], requests: [] as FriendRequest[] }),
  { kept: true },
);
