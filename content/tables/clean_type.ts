import { ItemType } from '#protocol/enums/ItemType';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import { roomWidth } from '../items/rooms';
import { table } from '../table';
import outItems from './out_item';

declare module '#content/table' {
  interface Tables {
    clean_type: CleanTypeRow;
  }
}

/** A kind of garbage on the floor. */
export interface CleanTypeRow {
  id: number;
  stage_id: number;
  name: string;
  /** Weight among the stage's kinds. */
  chance: number;
  /** Rectangle of the floor on which it lies, "x1,y1|x2,y2". */
  range: string;
  /** Picture in the folder "smallIcon/garbage_" + stage. */
  image: string;
  /** Item kind, item and amount joined by ":"; coins count in seconds of income. */
  reward: string;
  /** Chance of that reward in percent. */
  reward_chance: number;
  /** A rarer find in the same form, or empty. */
  special_reward: string;
  /** Chance of the rarer find in percent. */
  chace: number;
}

/** What lies about in each stage. */
const things: Readonly<Record<number, string>> = {
  1: '奶嘴 布小熊 纸巾团 空奶瓶',
  2: '积木块 饼干渣 蜡笔头 单只袜子',
  3: '纸飞机 橡皮泥团 糖纸 走丢的拼图',
  4: '草稿纸团 铅笔屑 香蕉皮 跳棋子',
  5: '漫画书 空牛奶盒 运动袜 乒乓球',
  6: '耳机线 薯片袋 球衣 歌词草稿',
  7: '空笔芯 纸杯 试卷纸团 便利贴',
  8: '快递盒 数据线 空水瓶 旧海报',
};

/** Every stage has one kind that hides coins: so many seconds of income. */
const COINS = 20;

const attributes = [ItemType.ZHI, ItemType.TI, ItemType.MEI, ItemType.DE, ItemType.LAO];

export default table(
  'clean_type',
  Object.entries(things).flatMap(([stageId, names]) => {
    const stage = Number(stageId);
    const finds = outItems.rows.filter(
      ({ stage_id, cost_type }) => stage_id === stage && cost_type & OutItemCostType.Garbage,
    );
    // Morality and labour begin in the second stage.
    const possible = stage === 1 ? attributes.slice(0, 3) : attributes;
    return names.split(' ').map((name, index, kinds): CleanTypeRow => {
      const attribute = possible[(stage + index) % possible.length];
      const find = finds[index % finds.length];
      const isLast = index === kinds.length - 1;
      return {
        id: stage * 100 + index + 1,
        stage_id: stage,
        name,
        chance: 25,
        // Garbage is drawn over all that stands in the room, so it lies before it, and above what stands at the screen's foot.
        range: `164,1264|${roomWidth(stage) - 150},1308`,
        image: `garbage_${index + 1}.png`,
        reward: isLast ? `${ItemType.MONEY}:${ItemType.MONEY}:${COINS}` : `${attribute}:${attribute}:${2 + stage}`,
        reward_chance: 50,
        special_reward: find ? `${ItemType.OUT_ITEM}:${find.id}:1` : `${ItemType.FLOWER}:${ItemType.FLOWER}:1`,
        chace: 3,
      };
    });
  }),
  { image: (row) => `smallIcon/garbage_${row.stage_id}/` },
);
