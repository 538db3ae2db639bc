/** Who speaks, as he is seen beside the text. */
interface Speaker {
  name: string;
  /** Picture in the folder "npc". */
  icon: string;
  side: 'left' | 'right';
}

export type Line = readonly [speaker: Speaker, text: string];

const father: Speaker = { name: '爸爸', icon: 'ba_normal.jpg', side: 'left' };
const mother: Speaker = { name: '妈妈', icon: 'mom_normal.jpg', side: 'right' };
const grandfather: Speaker = { name: '爷爷', icon: 'npc_normal013.jpg', side: 'left' };

/** What is told in a dialogue, by the number that asks for it. */
export const stories: Readonly<Record<number, readonly Line[]>> = {
  // The first outing.
  90006: [
    [father, '窗外那棵树，他看了一上午。'],
    [mother, '是不是想出门了？'],
    [father, '走，带他去树底下看！'],
  ],
  // The first visitor brings the little bear.
  90007: [
    [grandfather, '天凉了，给大孙子添身衣裳。'],
    [mother, '爸，他的衣柜比我的还满。'],
    [grandfather, '那不一样，这身有耳朵。'],
  ],
  90009: [
    [grandfather, '像！跟我小时候一模一样！'],
    [mother, '爸，这是只熊。'],
    [grandfather, '我小时候，就是这么壮。'],
  ],
};
