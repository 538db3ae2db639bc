import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeTile } from '#ui/kit';
import { HomeMainTaskUI } from '#ui/skin/home/homeButtons';
import { MainTaskController } from '../MainTaskController';

/** To the current main task. It is there from the end of the beginners' guide on. */
export class HomeMainTask extends HomeTile {
  constructor() {
    super(HomeMainTaskUI);
    this.dot.label = 'redTips';
    this.checkRed();
    this.checkVisible();
    this.onTap(() => UIManager.getInstance().open(ScreenId.MainTask));
    listenWhileThere(this, () => this.checkRed(), EventName.MAIN_TASK_RED);
    listenWhileThere(this, () => this.checkVisible(), EventName.REFRESH_MAIN_TASK);
    listenWhileThere(this, () => GameUtil.showScaleBig(this), EventName.NewGuideEnd);
  }

  private checkRed(): void {
    const isRewardWaiting = MainTaskController.getInstance().getModel().getTaskRed();
    this.dot.visible = isRewardWaiting;
    this.icon = isRewardWaiting ? 'common_s/zjm_icon_10.png' : 'common_s/zjm_icon_09.png';
  }

  private checkVisible(): void {
    const guide = GuideController.getInstance().getModel();
    const hasTask = MainTaskController.getInstance().getModel().getCurTask() !== null;
    this.visible = hasTask && guide.checkGuideVisible(GuideStep.GuideAttr);
  }
}
