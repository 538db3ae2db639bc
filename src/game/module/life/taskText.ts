import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { LifeController } from './LifeController';
import { attributeGoals, countGoal } from './lifeRules';

type Task = Tables['grow_task'];

/** What a task asks for, with a counter for each of its goals: green when it is reached. */
export function taskText(task: Task, record: LifeTaskRecord | null): string {
  const texts = StringUtil.getInstance();
  if (record?.received === TaskState.OutTime)
    return texts.getStringFormat(task.context) + texts.getRedHtml(GameUtil.getDictionaryByKey(TextId.timedOut));
  if (record?.received === TaskState.Received)
    return texts.getStringFormat(task.context) + texts.getGreenHtml(GameUtil.getDictionaryByKey(TextId.completed));
  return texts.getStringFormatByArr(task.context, countersOf(task, record?.num ?? 0));
}

function countersOf(task: Task, num: number): string[] {
  if (task.type !== LifeTaskType.ATTR && task.type !== LifeTaskType.ATTR_ADD) return [counter(num, countGoal(task))];
  const home = HomeController.getInstance().getModel();
  const life = LifeController.getInstance().getModel();
  return attributeGoals(task).map(({ type, lv }) => {
    const reached = task.type === LifeTaskType.ATTR ? home.getCurAttrInfo(type)?.lv : life.getAttrAddLvByType(type);
    return counter(reached ?? 0, lv);
  });
}

function counter(reached: number, goal: number): string {
  const text = `(${reached}/${goal})`;
  const texts = StringUtil.getInstance();
  return reached >= goal ? texts.getGreenHtml(text) : texts.getRedHtml(text);
}
