import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import { MainTaskUI } from '#ui/skin/mainTask/MainTaskUI';
import { MainTaskController } from './MainTaskController';
import type { MainTaskInfo } from './MainTaskModel';
import { MainTaskNavigator } from './MainTaskNavigator';

const looks = {
  [TaskState.Process]: { icon: 'decoration/xx_icon_14.png', colour: '#ff5e5e', face: '去完成', tone: 'mint' },
  [TaskState.Available]: { icon: 'icon/check-mark-button.png', colour: '#413026', face: '领取', tone: 'honey' },
} as const;

/** The current task: what to do and why, and one button that leads there or claims the reward. */
export class MainTaskView extends BaseView<typeof MainTaskUI> {
  private task: MainTaskInfo | null = null;

  constructor(layer: UILayer) {
    super(layer, MainTaskUI);
  }

  private get model() {
    return MainTaskController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { boxPanel } = this.ui.MIDDLE_CENTER;
    this.whileOpen(boxPanel.btnGet.onTap(() => this.onBtnGet()));
    this.closeBy(boxPanel.btnClose);
    this.listen(EventName.REFRESH_MAIN_TASK, () => this.refreshData());
  }

  override open(): void {
    this.refreshData();
  }

  refreshData(): void {
    if (this.task?.received === TaskState.Received) GameUtil.showMoneyEffect(this.ui.MIDDLE_CENTER.boxPanel.btnGet);
    this.task = this.model.getCurTask();
    if (!this.task) {
      UIManager.getInstance().close(ScreenId.MainTask);
      GameUtil.flyTipsByKey(TextId.allMainTasksAreDone);
      return;
    }
    const row = this.model.getTaskCfgById(this.task.task_id);
    if (!row) return;
    const { labTitle, labContext, list } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    labTitle.text = row.title;
    labContext.text = row.context;
    const talents = SpecialtyController.getInstance().getModel();
    list.items = readRewards(row.reward).map((reward) => ({ ...reward, num: talents.getMainTaskMoney(reward.num) }));
    this.showState(this.task);
  }

  private showState(task: MainTaskInfo): void {
    const { panel, btnGet } = this.ui.MIDDLE_CENTER.boxPanel;
    const { imgProcess, labProcess } = panel.boxProcess;
    const look = looks[task.received === TaskState.Available ? TaskState.Available : TaskState.Process];
    task.num = Math.min(task.num, task.tagv);
    imgProcess.skin = look.icon;
    labProcess.text = StringUtil.getInstance().getStringFormatByKey(TextId.taskProgress, task.num, task.tagv);
    labProcess.color = look.colour;
    btnGet.text = tr(look.face);
    btnGet.tone = look.tone;
    btnGet.redTips.visible = task.received === TaskState.Available;
  }

  private onBtnGet(): void {
    if (!this.task) return;
    const { type, tagk, task_id, received } = this.task;
    if (received === TaskState.Available) {
      MainTaskController.getInstance().reqMainTaskReward(task_id);
    } else {
      MainTaskNavigator.getInstance().openView1(type, tagk);
      UIManager.getInstance().close(ScreenId.MainTask);
    }
  }
}
