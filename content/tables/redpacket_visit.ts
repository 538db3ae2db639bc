/*
 * Lists seven homes, each with a name, a picture and the number of its story.
 */
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    redpacket_visit: RedpacketVisitRow;
  }
}

/** A home to visit for a red packet. */
export interface RedpacketVisitRow {
  id: number;
  name: string;
  /** Picture in the folder "npc". */
  icon: string;
  /**
   * Runs alongside `id`, from 110001 for home 1 to 110007 for home 7, but is written out in each
   * row, so renumbering the homes does not move their stories.
   */
  story_id: number;
}

export default table('redpacket_visit', [
  { id: 1, name: '爷爷奶奶家', icon: 'npc_normal012.jpg', story_id: 110001 },
  { id: 2, name: '大伯父家', icon: 'npc_normal010.jpg', story_id: 110002 },
  { id: 3, name: '表妹家', icon: 'npc_normal002.jpg', story_id: 110003 },
  { id: 4, name: '闺蜜美丽家', icon: 'npc_normal016.jpg', story_id: 110004 },
  { id: 5, name: '闺蜜大美家', icon: 'npc_normal015.jpg', story_id: 110005 },
  { id: 6, name: '钱夫人家', icon: 'npc_normal003.jpg', story_id: 110006 },
  { id: 7, name: '王阿姨家', icon: 'npc_normal001.jpg', story_id: 110007 },
]);
