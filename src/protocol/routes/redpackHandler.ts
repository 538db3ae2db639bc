import type { RedRecordType } from '#protocol/enums/RedRecordType';

export interface RedPacket {
  id: number;
  type: number;
  /** 0 once opened. */
  time: number;
  face: string;
}

export interface RedPacketEntry {
  type: RedRecordType;
  /** The row of an exchange, or the fen of a withdrawal. */
  num: number;
  /** Milliseconds. */
  time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.redpackHandler.reqRedPackData': {
      body: Nothing;
      reply: { data: Record<string, Collection<RedPacket>>; data2: Collection<RedPacketEntry> };
    };
    /** Asks for the packet of a kind that each player gets once. */
    'game.redpackHandler.addPack': { body: { type: number }; reply: Nothing };
    /** What was in the packet: envelopes, coins or flowers, which the reply alone tells of. */
    'game.redpackHandler.reqOpenPack': {
      body: { id: number; type: number; channel: number };
      reply: { type: number; num: number };
    };
    /** Envelopes for cash: `id` is a row of `redpacket`. */
    'game.redpackHandler.reqRedRMB': { body: { id: number }; reply: { lsf_num: number; red_rmb_num: number } };
    /** Pays the balance out to the player's wallet. */
    'game.redpackHandler.reqRMB': { body: Nothing; reply: { red_rmb_num: number } };
  }
  interface Pushes {
    onRedPackData: RedPacket;
    onRedRecordData: RedPacketEntry;
  }
}
