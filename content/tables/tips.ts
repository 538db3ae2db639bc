import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    tips: TipsRow;
  }
}

export interface TipsRow {
  id: number;
  content: string;
}

const tips = [
  '心情好的时候，学习更省精力。累了就出去走走，书本不会跑。',
  '宝宝睡着的时候，金币照样进账。你也早点睡。',
  '学习道具的次数用完了，可以再买一份。',
  '地上的玩具记得扫，说不定压着一件外出道具。',
  '房间升到第三级，更难的学习道具就会出现。',
  '外出的照片都收在图鉴里，想他的时候翻一翻。',
  '赚钱等级越高，离开时攒下的金币越多。',
  '招生只开几天，错过了，下一次还会来。',
  '小红花不着急花，老师和礼物都会等你。',
  '多和咖喱玩一会儿，它嘴上不说，心里记着。',
  '五项属性一起长，好学校才舍不得他。',
  '换一身衣服出门，拍出来的照片也不一样。',
  '好友家的地也可以帮忙扫，他家宝宝会看见。',
];

export default table(
  'tips',
  tips.map((content, index) => ({ id: index + 1, content })),
);
