export interface NpcData {
  npc_id: number;
  /** Favour. */
  num: number;
  /** Where on the map the partner is, 0 for nowhere. */
  pos: number;
}

export interface NpcEventRecord {
  npc_id: number;
  id: number;
  type: number;
  line_id: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.npcHandler.reqNpcData': {
      body: Nothing;
      reply: {
        npc: Collection<NpcData>;
        event: Collection<NpcEventRecord>;
        /** Lost things by id: picked up, given back. */
        item: Record<string, { get: number; give: number }>;
      };
    };
  }
}
