import type { AttributeName, PlayerRecord } from '#protocol/PlayerRecord';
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

/** Somebody who could become a friend. */
export interface Candidate {
  friend_id: number;
  face: string;
  name: string;
  /** 0 when he wants no requests. */
  accept_friend: number;
}

export interface BoardMessage {
  uid: number;
  /** Milliseconds. */
  time: number;
  message: string;
}

/** What a player shows his friends of himself. */
export type SeenRecord = Pick<
  PlayerRecord,
  | AttributeName
  | ('id' | 'name' | 'son_name' | 'face' | 'sex' | 'signature' | 'login_time' | 'accept_message')
  | ('stage' | 'exp' | 'school' | 'clothes_id' | 'garbage_num' | 'close' | 'mood' | 'learn_id')
>;

/** What a visit to a friend's home shows. */
export interface FriendDetail {
  user: SeenRecord;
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

interface FriendId {
  friend_id: number;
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
    /** `sign` and `message` are 1 to take requests and messages, 0 to take none. */
    'game.friendHandler.setFriend': {
      body: { sign: number; message: number };
      reply: { accept_friend: number; accept_message: number };
    };
    'game.friendHandler.findUser': { body: FriendId; reply: { data: Candidate } };
    'game.friendHandler.addFriend': { body: FriendId; reply: Nothing };
    'game.friendHandler.refFriend': { body: FriendId; reply: Nothing };
    /** The new friend himself comes to both as a push. */
    'game.friendHandler.agreeFriend': { body: FriendId; reply: Nothing };
    'game.friendHandler.delFriend': { body: FriendId; reply: Nothing };
    'game.friendHandler.setSignature': { body: { signature: string }; reply: { signature: string } };
    'game.friendHandler.talkFriend': { body: FriendId & { message: string }; reply: { data: BoardMessage } };
    'game.friendHandler.readFriend': { body: FriendId; reply: Nothing };
    /** 0 stands for every friend. */
    'game.friendHandler.giveFriend': { body: FriendId; reply: { data: Collection<FriendRecord> } };
    'game.friendHandler.getFriend': {
      body: FriendId;
      reply: { data: Collection<FriendRecord>; friend_coin_limit: number; friend_coin: number };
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
    onFriend: FriendRecord;
    onAddFriend: { friend: FriendRecord; message: FriendDetail };
    onFriendAsk: FriendRequest;
    /** The number of the player who is a friend no longer. */
    onFriendDel: number;
    onFriendMessage: BoardMessage;
    onFriendAddLike: CircleEntry;
    onFriendAddMessage: CircleEntry;
    onFriendDelMessage: Pick<CircleEntry, 'nid' | 'uid'>;
  }
}
