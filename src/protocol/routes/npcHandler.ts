import type { NpcActType } from '#protocol/enums/NpcActType';
import type { NpcEventLine } from '#protocol/enums/NpcEventLine';
import type { NpcEventType } from '#protocol/enums/NpcEventType';
import type { NpcRestoreType } from '#protocol/enums/NpcRestoreType';

export interface NpcData {
  npc_id: number;
  /** Favour. */
  num: number;
  /** Where on the map the partner is, 0 for nowhere. */
  pos: number;
}

/** Something that was lived through with a partner. */
export interface NpcEventRecord {
  npc_id: number;
  id: number;
  type: NpcEventType;
  line_id: NpcEventLine;
}

/** What has become of a lost thing: picked up, given back. */
export interface LostState {
  get: number;
  give: number;
}

/** Flowers that all players together have given to a partner. */
export interface NpcRankEntry {
  id: number;
  point: number;
  /** When the last ones came: of two with as many, the earlier stands first. */
  time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.npcHandler.reqNpcData': {
      body: Nothing;
      reply: {
        npc: Collection<NpcData>;
        event: Collection<NpcEventRecord>;
        /** Lost things by id. */
        item: Record<string, LostState>;
      };
    };
    /** The partners go somewhere else. */
    'game.npcHandler.freshPos': { body: Nothing; reply: { cur_road_blocks: Collection<NpcData> } };
    /** More action points. */
    'game.npcHandler.addMod': {
      body: { type: NpcRestoreType };
      reply: { mod_num: number; mod_ex: number; flower: number };
    };
    /** Spends action points: on meeting somebody, or on what the next `npcAct` does. */
    'game.npcHandler.subMod': { body: { num: number }; reply: { mod_num: number } };
    /**
     * Does something with a partner. `id` is the present, topic, film or dish; `buff` has the bit of the attribute that the
     * two study for.
     */
    'game.npcHandler.npcAct': {
      body: { type: NpcActType; id: number; npc_id: number; buff: number };
      reply: { mod_num: number; flower: number; cur_road_blocks: NpcData };
    };
    /** Picks up something lost. */
    'game.npcHandler.addLost': { body: { id: number }; reply: { cur_road_blocks: { id: number } } };
    /** Asks a partner whether it is hers. */
    'game.npcHandler.backLost': { body: { id: number; npc: number }; reply: { npc: NpcData; item: { id: number } } };
    'game.npcHandler.finishEvent': {
      body: { id: number; line_id: NpcEventLine };
      reply: { cur_road_blocks: NpcEventRecord };
    };
  }
}
