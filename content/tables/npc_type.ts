import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    npc_type: NpcTypeRow;
  }
}

/** Another parent. */
export interface NpcTypeRow {
  id: number;
  npc_name: string;
  /** Picture in the folder "npc". */
  npc_icon_normal: string;
  npc_icon_injured: string;
}

export default table('npc_type', []);
