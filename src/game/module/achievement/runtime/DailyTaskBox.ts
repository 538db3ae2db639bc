import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { baseOf } from '#engine';
import { ItemType } from '#protocol/enums/ItemType';
import { TaskState } from '#protocol/enums/TaskState';
import { ownPlayer } from '#session/ownPlayer';
import { DailyTaskBoxUI } from '#ui/skin/achievement/DailyTaskBoxUI';
import { AchievementController } from '../AchievementController';
import { showClaim, sortByState } from './claimLook';

/** Today's tasks, and the flowers for doing them all. */
export class DailyTaskBox extends baseOf(() => DailyTaskBoxUI) {
  private bonusState = TaskState.Process;

  constructor() {
    super();
    this.dic1.text = GameUtil.getDictionaryByKey(TextId.finishTasksForFlowers);
    this.dic2.text = GameUtil.getDictionaryByKey(TextId.renewsAtMidnight);
    this.btnGet.onTap(() => this.onBtnGet());
    listenWhileThere(this, () => this.init(), EventName.DailyTaskRefresh, EventName.UpdateToday);
  }

  init(): void {
    const tasks = sortByState(AchievementController.getInstance().getModel().getDailyTaskInfo());
    this.listData.items = tasks;
    const done = tasks.filter(({ state }) => state !== TaskState.Process).length;
    this.labRewardNum.text = `+${this.flowers}`;
    this.imgValue.value = tasks.length > 0 ? done / tasks.length : 0;
    this.imgValue.text = `${done}/${tasks.length}`;
    const isAllDone = tasks.length > 0 && done === tasks.length;
    const isTaken = ownPlayer().getDailyTask() === 1;
    this.bonusState = isTaken ? TaskState.Received : isAllDone ? TaskState.Available : TaskState.Process;
    showClaim(this, this.bonusState);
  }

  private get flowers(): number {
    return configValue(5, 'data2', 20);
  }

  private onBtnGet(): void {
    if (this.bonusState !== TaskState.Available) return;
    const reward = ['完成所有任务换取大量小红花', String(ItemType.FLOWER), this.flowers];
    EventCenter.event(EventName.TRACK, ['task_complete', '每日任务', 0, ...reward]);
    AchievementController.getInstance().reqGetReward();
  }
}
