import { BaseModel } from '#app/base/BaseModel';
import { configValue } from '#app/config/configValue';
import type { Box } from '#engine';
import { TaskState } from '#protocol/enums/TaskState';
import { ownPlayer } from '#session/ownPlayer';

/** From this stage of life on, every feature may be explained. */
const FREE_STAGE = 2;

interface MainTasks {
  getTaskInfoByOrder(order: number): { readonly received: TaskState } | null;
}

/** What the guides have explained so far. */
export class GuideModel extends BaseModel {
  /** Their rewards open features. Handed in when the game starts. */
  mainTasks!: MainTasks;
  /** What the server hasn't confirmed yet. Lost, it would have the player led through the same once more. */
  readonly unconfirmed = { step: 0, features: 0 };

  /** All features of the mask are explained. */
  getGuideIsCompleteById(flag: number): boolean {
    return ((ownPlayer().getGuideFun() | this.unconfirmed.features) & flag) === flag;
  }

  checkFuncGuideVisible(node: Box | undefined, flag: number): void {
    if (node) node.visible = this.getGuideIsCompleteById(flag);
  }

  /** The beginners' guide has come as far as this step. */
  getNewHandGuideIsCompleteByStep(step: number): boolean {
    return Math.max(ownPlayer().getGuide(), this.unconfirmed.step) >= step;
  }

  checkGuideVisible(step: number): boolean {
    return this.getNewHandGuideIsCompleteByStep(step);
  }

  getOutGuideCondition(): boolean {
    return this.isUnlocked(40);
  }

  getClothesGuideCondition(): boolean {
    return this.isUnlocked(41);
  }

  getTurntablGuideCondtion(): boolean {
    return this.isUnlocked(136);
  }

  getSocialGuideCondtion(): boolean {
    return this.isUnlocked(138);
  }

  /** In the first stage a feature opens with the reward of a main task, whose place in the chain the config row names. */
  private isUnlocked(configId: number): boolean {
    if (ownPlayer().getStage() >= FREE_STAGE) return true;
    const task = this.mainTasks.getTaskInfoByOrder(configValue(configId));
    return task?.received === TaskState.Received;
  }
}
