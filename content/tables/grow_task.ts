import { ItemType } from '#protocol/enums/ItemType';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { plannedPieces } from '../economy/decoration';
import { stages } from '../economy/stages';
import { LIFE_TASKS, outfits } from '../items/outfits';
import numbers from '../numbers/lifeTasks';
import { table } from '../table';
import evaluations from './stage_evaluation';

declare module '#content/table' {
  interface Tables {
    grow_task: GrowTaskRow;
  }
}

/** A life task. */
export interface GrowTaskRow {
  id: number;
  stage_id: number;
  /** Its place on the screen; the rows of one place follow one another. */
  number: number;
  /** 1: for everybody, 2: with the pass. */
  way: number;
  type: LifeTaskType;
  /** What to reach: "4:0", for attributes "2:2_3:2". */
  condition: string;
  /** Growth day after which it is too late, 0 for never. */
  date: number;
  context: string;
  /** Item kind, item and amount: "8891:8891:13_8888:8888:160"; coins count in seconds of income. */
  reward: string;
  /** Next task of the place, 0 for the last. */
  next_id: number;
  /** Factor of a doubled reward. */
  double: number;
}

/** Tasks that follow one another in one place of the screen. {0} and the like are counters, which finished tasks lose. */
interface Chain {
  type: LifeTaskType;
  steps: readonly { goal: number; condition: string; context: string }[];
  /** What the pass gives for the first of these steps once more. */
  passReward?: string;
}

/** Flowers for the first task of a chain, more with each stage since prices rise, and more with each step. */
const FIRST_FLOWERS = 12;
const MORE_EACH_STAGE = 2;
const MORE_FLOWERS = 4;
/** Seconds of income beside the flowers. */
const COINS = 120;

const attributeNames = ['德', '智', '体', '美', '劳'];

/** Levels that a child reaches in the course of a stage, from the weakest title to the best. */
function levels(stage: number): Chain['steps'] {
  const titles = evaluations.rows.filter((title) => title.stage_id === stage);
  const [from, to] = [titles[0]!.wisdom_lv, titles.at(-1)!.wisdom_lv];
  return [1, 2, 3, 4, 5].map((step) => {
    const level = Math.round(from + ((to - from) * step) / 5.5);
    // Three at a time fit on the screen. Morality and labour begin in the second stage.
    const attributes = stage === 1 ? [2, 3, 4] : [0, 1, 2].map((place) => ((place + step) % 5) + 1).sort();
    const names = attributes.map((attribute) => attributeNames[attribute - 1]).join('');
    return {
      goal: level,
      condition: attributes.map((attribute) => `${attribute}:${level}`).join('_'),
      context: `${names}达到${level}级<br/>{0}{1}{2}`,
    };
  });
}

function counts(targets: readonly number[], say: (target: number) => string): Chain['steps'] {
  return targets.map((target) => ({ goal: target, condition: `${target}:0`, context: `${say(target)}{0}` }));
}

function chainsOf(stage: number): Chain[] {
  const outfit = outfits.find(({ id, source }) => Math.floor(id / 10_000) === stage && source === LIFE_TASKS)!;
  const isAboutStudy = stage === 1 || stage === 3 || stage === 5;
  return [
    { type: LifeTaskType.ATTR, steps: levels(stage), passReward: `${ItemType.CLOTHES}:${outfit.id}:1` },
    { type: LifeTaskType.WORK, steps: counts([15, 40, 70, 100, 130], (levels) => `赚钱总等级达到${levels}级`) },
    {
      type: LifeTaskType.ROOM,
      steps: counts(
        [0.5, 1.5, 2.5, 3.5, 5].map((part) => Math.floor(part * plannedPieces(stage))),
        (times) => `房间升级${times}次`,
      ),
      passReward: `${ItemType.BOX}:1:1`,
    },
    { type: LifeTaskType.BUY_GIFT, steps: counts([1, 2, 4, 6, 9], (gifts) => `送宝宝${gifts}件礼物`) },
    isAboutStudy
      ? {
          type: LifeTaskType.BUY_STUDY,
          steps: counts([2, 5, 8, 12, 16], (items) => `购买${items}件学习道具`),
          passReward: `${ItemType.FLOWER}:${ItemType.FLOWER}:60`,
        }
      : {
          type: LifeTaskType.FRIEND_ACTIVE,
          steps: counts([3, 8, 15, 25, 40], (times) => `和好友互动${times}次`),
          passReward: `${ItemType.FLOWER}:${ItemType.FLOWER}:60`,
        },
  ];
}

/** Each chain, then its first step once more for the pass. */
function rowsOf(stage: number): GrowTaskRow[] {
  let place = (stage - 1) * 8;
  const flowers = FIRST_FLOWERS + MORE_EACH_STAGE * (stage - 1);
  return chainsOf(stage).flatMap(({ type, steps, passReward }) => {
    place++;
    const name = `${stage} ${LifeTaskType[type]}`;
    const ids = steps.map(({ goal }) => numbers.of(`${name} ${goal}`));
    const free = steps.map(({ goal: _, ...step }, index) => ({
      id: ids[index]!,
      stage_id: stage,
      number: place,
      way: 1,
      type,
      ...step,
      date: 0,
      reward: `${ItemType.FLOWER}:${ItemType.FLOWER}:${flowers + MORE_FLOWERS * index}_${ItemType.MONEY}:${ItemType.MONEY}:${COINS}`,
      next_id: ids[index + 1] ?? 0,
      double: stage === 1 ? 2 : 1,
    }));
    if (!passReward) return free;
    place++;
    const forPass = {
      id: numbers.of(`${name} pass`),
      number: place,
      way: 2,
      reward: passReward,
      next_id: 0,
      double: 1,
    };
    return [...free, { ...free[0]!, ...forPass }];
  });
}

export default table(
  'grow_task',
  stages.flatMap(({ id }) => rowsOf(id)),
);
