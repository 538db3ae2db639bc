import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    lianliankan: LianliankanRow;
  }
}

/** A picture of the link match, in the folder "npc". */
export interface LianliankanRow {
  id: number;
  pic: string;
}

export default table('lianliankan', [
  { id: 1, pic: 'ba_normal.jpg' },
  { id: 2, pic: 'mom_normal.jpg' },
  { id: 3, pic: 'npc_injured001.jpg' },
  { id: 4, pic: 'npc_injured003.jpg' },
  { id: 5, pic: 'npc_injured006.jpg' },
  { id: 6, pic: 'npc_normal005.jpg' },
  { id: 7, pic: 'npc_normal015.jpg' },
  { id: 8, pic: 'npc_normal016.jpg' },
  { id: 9, pic: 'teacher005_correct.jpg' },
]);
