export interface RedPacket {
  id: number;
  type: number;
  /** 0 once opened. */
  time: number;
  face: string;
}

export interface RedPacketEntry {
  /** 1 exchanged for cash, anything else a withdrawal. */
  type: number;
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
  }
  interface Pushes {
    onRedPackData: RedPacket;
    onRedRecordData: RedPacketEntry;
  }
}
