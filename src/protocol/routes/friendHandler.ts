import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Collection } from '#protocol/routes';
import type { BuildRecord } from './roomHandler';

export interface FriendRecord {
  friend_id: number;
  get_gift: number;
  give_gift: number;
  see_message: number;
}

export interface FriendRequest {
  friend_id: number;
  time: number;
  face: string;
  name: string;
}

export interface BoardMessage {
  uid: number;
  /** Milliseconds. */
  time: number;
  message: string;
}

/** What a visit to a friend's home shows. */
export interface FriendDetail {
  user: PlayerRecord;
  room: Collection<Pick<BuildRecord, 'build_id' | 'lv' | 'buy' | 'used'>>;
  message: Collection<BoardMessage>;
}

/** What a player or a friend says to a post; a time that isn't 0 says that the like or the comment was given. */
export interface CircleEntry {
  nid: number;
  uid: number;
  like_time: number;
  message: string;
  msg_time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.friendHandler.reqFriendData': {
      body: Nothing;
      reply: { friend: Collection<FriendRecord>; ask: Collection<FriendRequest> };
    };
    'game.friendHandler.reqFriendRoom': {
      body: Nothing;
      reply: { data: Collection<FriendDetail>; circle: Record<string, Record<string, CircleEntry>> };
    };
    'game.friendHandler.addEventLike': {
      /** `like` is 0 to take it back. */
      body: { nid: number; like: number };
      reply: { data: CircleEntry };
    };
    'game.friendHandler.addEventMsg': {
      /** `type` is 0 to write, 1 to delete. */
      body: { nid: number; type: number; message: string };
      reply: { data: CircleEntry };
    };
  }
  interface Pushes {
    onFriendAddLike: CircleEntry;
    onFriendAddMessage: CircleEntry;
    onFriendDelMessage: Pick<CircleEntry, 'nid' | 'uid'>;
  }
}
