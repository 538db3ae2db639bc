import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { baseOf } from '#engine';
import { ItemType } from '#protocol/enums/ItemType';
import { TaskState } from '#protocol/enums/TaskState';
import { DailyTaskBoxItemUI } from '#ui/skin/achievement/DailyTaskBoxItemUI';
import { AchievementController } from '../AchievementController';
import type { DailyTaskInfo } from '../AchievementModel';
import { showTask } from './showTask';

/** One of today's tasks. */
export class DailyTaskBoxItem extends baseOf(() => DailyTaskBoxItemUI) {
  private info?: DailyTaskInfo;

  constructor() {
    super();
    this.btnGet.onTap(() => this.onBtnGet());
  }

  private get cfgData() {
    return this.info && AchievementController.getInstance().getModel().getDailyTaskCfgById(this.info.task_id);
  }

  show(info: DailyTaskInfo): void {
    this.info = info;
    const row = this.cfgData;
    if (!row) return;
    const target = Number(row.task_condition);
    const desc = StringUtil.getInstance().getStringFormat(row.desc, GameUtil.convertNum(target));
    showTask(this, { desc, reward: row.reward, num: info.num, target, state: info.state });
  }

  private onBtnGet(): void {
    const { info, cfgData: row } = this;
    if (!info || !row) return;
    if (info.state !== TaskState.Available) {
      GameUtil.flyTipsByKey(TextId.taskIsNotDone);
      return;
    }
    AchievementController.getInstance().reqGetDayReward(info.type);
    const [type = '', value = ''] = row.reward.split(':');
    EventCenter.event(EventName.TRACK, ['task_complete', '每日任务', info.task_id, this.labDesc.text, type, value]);
    if (Number(type) === ItemType.MONEY) GameUtil.showMoneyEffect(this.btnGet, 10, 100);
  }
}
