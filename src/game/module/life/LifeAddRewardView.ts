import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { LifeAddRewardUI } from '#ui/skin/life/LifeAddRewardUI';
import { LifeController } from './LifeController';
import { amountText } from './runtime/ItemReward';

/** Where the first of two rewards stands, and one that is alone. */
const [FIRST, ALONE] = [108, 220];

/** Offers a task's reward twice for a short film. */
export class LifeAddRewardView extends BaseView<typeof LifeAddRewardUI> {
  private task?: Tables['grow_task'];

  constructor(layer: UILayer) {
    super(layer, LifeAddRewardUI);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const { note, btnAd, btnGet } = this.panel;
    note.text = GameUtil.getDictionaryByKey(TextId.watchAdvertForDoubleReward);
    this.closeBy(this.ui.bgMask);
    this.listen(EventName.LifeTaskRefresh, () => this.leaveOnceTaken());
    this.whileOpen(btnAd.onTap(() => this.watch()));
    this.whileOpen(btnGet.onTap(() => this.task && claim(this.task, 1)));
  }

  private watch(): void {
    // On a bad line the player may look at another task by the time it counts.
    const { task } = this;
    if (!task) return;
    const claimDouble = () => claim(task, task.double);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.LifeAdd, claimDouble);
  }

  /** Also when another login says so, as the answer got lost. */
  private leaveOnceTaken(): void {
    const record = LifeController.getInstance()
      .getModel()
      .getLifeTaskInfoByTaskId(this.task?.id ?? 0);
    if (record?.received === TaskState.Received) UIManager.getInstance().closeView(this);
  }

  override open(task?: Tables['grow_task'], record?: LifeTaskRecord): void {
    this.task = record && task;
    const rewards = record && task ? readRewards(task.reward) : [];
    const { reward0, reward1 } = this.panel;
    reward0.x = rewards.length > 1 ? FIRST : ALONE;
    for (const [index, cell] of [reward0, reward1].entries()) {
      const reward = rewards[index];
      cell.visible = reward !== undefined;
      if (!reward) continue;
      cell.icon.skin = GameUtil.getRewardSkinByType(reward.type, reward.id);
      cell.labNum.text = amountText(reward, 2);
      cell.light.visible = record?.received === TaskState.Available;
    }
  }
}

function claim({ id }: Tables['grow_task'], double: number): void {
  LifeController.getInstance().reqTaskReward(id, double);
}
