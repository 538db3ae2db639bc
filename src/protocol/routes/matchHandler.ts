import type { PushFlag } from '#protocol/enums/PushFlag';
import type { RankType } from '#protocol/enums/RankType';
import type { AttributeName, PlayerRecord } from '#protocol/PlayerRecord';
import type { NpcRankEntry } from './npcHandler';

/** What one sees of a player whom one could challenge. */
export type Opponent = Pick<
  PlayerRecord,
  AttributeName | 'id' | 'name' | 'son_name' | 'exp' | 'face' | 'flower' | 'stage' | 'sex'
> & {
  /** Only from servers of a host that makes friends by it. Here it would let in whoever reads it. */
  account?: string;
};

/** How a drawing stands in the contest. */
export interface FansVoteInfo {
  id: number;
  /** Whose drawing it is. */
  name: string;
  num: number;
  /** When the last vote came, in seconds. */
  cur_time: number;
}

/** A child in a ranking. */
export interface RankEntry extends Pick<PlayerRecord, 'name' | 'son_name' | 'face'> {
  uid: number;
  /** Levels of all attributes together, or outfits. */
  point: number;
  /** Cards and photos, where they are what counts. */
  card: number;
  out_card: number;
  /** When he had come so far: of two who have the same, the earlier stands first. */
  time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    /** Players whose children are about as old, the nearest first. */
    'match.matchHandler.reqPK': { body: { exp: number }; reply: { list: { list: Collection<Opponent> } } };
    /** May this player still redeem the gift code? Grants nothing. */
    'match.matchHandler.checkExchange': { body: { ex_key: string }; reply: Nothing };
    /** Redeems the gift code; the goods arrive as a push. */
    'match.matchHandler.exchange': { body: { ex_key: string }; reply: Nothing };
    /** Does the server know where to send notices to this player's device? */
    'match.matchHandler.checkPush': { body: Nothing; reply: { flag: PushFlag } };
    'match.matchHandler.addPush': { body: { token: string; type: number; flag: PushFlag }; reply: { flag: PushFlag } };
    'match.matchHandler.reqMatchList': {
      body: { type: RankType };
      reply:
        | { type: RankType.Npc; list: Collection<NpcRankEntry> }
        | { type: Exclude<RankType, RankType.Npc>; list: Collection<RankEntry> };
    };
    /** How many cheers each letter of the family has had from all players. */
    'match.matchHandler.reqNoticeData': { body: Nothing; reply: { data: Record<string, { num: number }> } };
    'match.matchHandler.addNotice': {
      body: { id: number };
      reply: { data: Record<string, { num: number }>; flower: number };
    };
    /** Gives one of the player's likes to a drawing of the contest: `id` is a row of `fan_works`. */
    'match.matchHandler.addDraw': { body: { id: number }; reply: { data: FansVoteInfo; like_num: number } };
    /** Gives flowers to a partner, and tells where that puts her. */
    'match.matchHandler.addNpcMatch': {
      body: { id: number; num: number };
      reply: { list: NpcRankEntry; flower: number };
    };
  }
}
