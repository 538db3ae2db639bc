import { ItemType } from '#protocol/enums/ItemType';
import type { MainTaskType } from '#protocol/enums/MainTaskType';
import { ladder, roundPrice, unit } from '../economy/prices';
import { mainTasks } from '../items/mainTasks';
import numbers from '../numbers/mainTasks';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    mainline_task: MainlineTaskRow;
  }
}

/** The next thing to do, one after another. */
export interface MainlineTaskRow {
  id: number;
  stage_id: number;
  type: MainTaskType;
  /** What counts and how much of it, joined by ":". */
  condition: string;
  title: string;
  context: string;
  /** "8888:-1:300" is 300 coins. */
  reward: string;
  /** Place in the chain; each stage begins at a new thousand. */
  order: number;
}

/** Coins of the first stage for the first task of a chain and for the last: about a minute and a half of income. */
const FIRST_REWARD = 300;
const LAST_REWARD = 45_000;

export default table(
  'mainline_task',
  Object.entries(mainTasks).flatMap(([stageId, tasks]) => {
    const stage = Number(stageId);
    return tasks.map(({ title, type, key, target, text }, index): MainlineTaskRow => {
      const coins = roundPrice(ladder(FIRST_REWARD, LAST_REWARD, index / (tasks.length - 1)) * unit(stage));
      const order = (stage - 1) * 1000 + index + 1;
      return {
        id: numbers.of(title),
        stage_id: stage,
        type,
        condition: `${key}:${target}`,
        title,
        context: text,
        reward: `${ItemType.MONEY}:-1:${coins}`,
        order,
      };
    });
  }),
);
