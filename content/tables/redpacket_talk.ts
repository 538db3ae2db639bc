import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    redpacket_talk: RedpacketTalkRow;
  }
}

/** A line of the family group. */
export interface RedpacketTalkRow {
  id: number;
  talk_id: number;
  name: string;
  /** Picture in the folder "npc". */
  icon: string;
  /** 0: one's own line, 1: a relative's. */
  position: number;
  /** 0: before the red packet, 1: the packet, 2: after it. */
  type: number;
  text: string;
}

export default table('redpacket_talk', []);
