import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { convertNum } from '#app/common/numberText';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Box, baseOf } from '#engine';
import { CzController } from '#game/module/cz/CzController';
import { WorkingController } from '#game/module/working/WorkingController';
import { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
import { ItemType } from '#protocol/enums/ItemType';
import { TaskState } from '#protocol/enums/TaskState';
import { type Reward, readRewards } from '#protocol/rewards';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { ownPlayer } from '#session/ownPlayer';
import { ItemRewardUI } from '#ui/skin/life/ItemRewardUI';
import { besideRoad } from '#ui/skin/life/lifeRow';
import { askForPass } from '../askForPass';
import { LifeController } from '../LifeController';
import { currentTask, isOpenTo, PASS_WAY } from '../lifeRules';
import { taskText } from '../taskText';

type Task = Tables['grow_task'];

/** Pictures of things that stand beside the road of each stage. */
const SIGHTS = 5;
/** Where the first of two rewards has its place, and one that is alone. */
const [FIRST, ALONE] = [18, 95];
const ICONS = 20;

const flyingIcons: Readonly<Partial<Record<ItemType, string>>> = {
  [ItemType.FLOWER]: 'home/zjm_icon_07.png',
  [ItemType.MONEY]: 'home/zjm_icon_06.png',
};

/** Coins are written as seconds of pay. */
export function amountText({ type, num }: Reward, times = 1): string {
  const each = type === ItemType.MONEY ? WorkingController.getInstance().getModel().getPerSecondWorkMoney() : 1;
  return `x${convertNum(num * each * times)}`;
}

/** A place beside the road, with the task that is under way there and what it brings. */
export class ItemReward extends baseOf(() => ItemRewardUI) {
  private task?: Task;
  private record: LifeTaskRecord | null = null;

  constructor() {
    super();
    this.boxFree.onTap(() => this.claim());
    this.boxPass.onTap(() => this.claim());
  }

  private get model() {
    return LifeController.getInstance().getModel();
  }

  init(chain: readonly Task[], isWalked: boolean, isHere: boolean): void {
    this.task = currentTask(chain, ({ id }) => this.model.getLifeTaskInfoByTaskId(id)?.received);
    if (!this.task) return;
    const { stage_id, number, way } = this.task;
    this.record = this.model.getLifeTaskInfoByTaskId(this.task.id);
    const isReached = stage_id <= ownPlayer().getStage();
    const state = isReached ? (this.record?.received ?? TaskState.Process) : undefined;
    this.land.skin = `life/land_${stage_id}.png`;
    this.way.steps.visible = isWalked;
    this.plate.labNumber.value = number;
    this.plate.skin = plateOf(state);
    this.side.skin = `life/side_${stage_id}_${number % SIGHTS}.png`;
    this.side.visible = !isHere;
    this.imgMe.skin = `life/me_${stage_id}.png`;
    this.imgMe.visible = isHere;
    if (isHere) this.aniMe.play(true);
    else this.aniMe.stop();
    this.bend(way === PASS_WAY);
    if (way === PASS_WAY) this.showPass(this.task, state);
    else this.showFree(this.task, state);
  }

  /** The road makes room for the reward: it bends to the other side. */
  private bend(isForPass: boolean): void {
    const direction = isForPass ? -1 : 1;
    this.way.scaleX = direction;
    this.plate.x = besideRoad.plate(direction);
    this.side.x = besideRoad.side(direction);
    this.imgMe.x = besideRoad.me(direction);
    this.boxFree.visible = !isForPass;
    this.boxPass.visible = isForPass;
  }

  /** Without a state it lies in a stage to come. */
  private showFree(task: Task, state?: TaskState): void {
    const { reward0, reward1, ready, done, htmlContent, unwritten, imgTag } = this.boxFree;
    const rewards = readRewards(task.reward);
    this.boxFree.gray = state === undefined;
    ready.visible = imgTag.visible = state === TaskState.Available;
    done.visible = state === TaskState.Received;
    reward0.x = rewards.length > 1 ? FIRST : ALONE;
    for (const [index, cell] of [reward0, reward1].entries()) {
      const reward = rewards[index];
      cell.visible = reward !== undefined;
      if (reward) showReward(cell, reward, state);
    }
    unwritten.visible = state === undefined;
    htmlContent.setContent(state === undefined ? '' : taskText(task, this.record));
  }

  private showPass(task: Task, state?: TaskState): void {
    const { imgPass, htmlContent, unwritten, imgTag, imgLocked } = this.boxPass;
    const [reward] = readRewards(task.reward);
    const hasPass = ownPlayer().getPassCheck() > 0;
    this.boxPass.gray = state === undefined;
    imgPass.visible = !hasPass;
    imgTag.visible = state === TaskState.Available && hasPass;
    imgLocked.visible = state === TaskState.Available && !hasPass;
    if (reward) showReward(this.boxPass, reward, state);
    unwritten.visible = state === undefined;
    htmlContent.setContent(state === undefined ? '' : taskText(task, this.record));
  }

  private claim(): void {
    const { task, record } = this;
    if (!task || record?.received !== TaskState.Available) return;
    if (!isOpenTo(task, ownPlayer().getPassCheck() > 0)) askForPass();
    else if (task.double === 1 || CzController.getInstance().getModel().getIsCollectMonthCard())
      LifeController.getInstance().reqTaskReward(task.id, task.double);
    else UIManager.getInstance().open(ScreenId.LifeAdd, null, task, record);
  }

  /** Flowers and coins fly to the player. */
  celebrate({ way, reward }: Task, goal: Box): void {
    const rewards = readRewards(reward);
    const sources = way === PASS_WAY ? [this.boxPass.icon] : [this.boxFree.reward0.icon, this.boxFree.reward1.icon];
    let isHeard = way !== PASS_WAY;
    for (const [index, source] of sources.entries()) {
      const skin = flyingIcons[rewards[index]?.type ?? ItemType.None];
      if (!skin) continue;
      isHeard = true;
      FlyIconEffect.getInstance().createIconsByPos(goal, source, skin, ICONS);
    }
    if (isHeard) AudioManager.getInstance().playSound(SoundName.GET_CARD);
  }
}

type Cell = ItemReward['boxFree']['reward0'] | ItemReward['boxPass'];

function showReward({ light, icon, labNum, imgGou }: Cell, reward: Reward, state?: TaskState): void {
  icon.skin = GameUtil.getRewardSkinByType(reward.type, reward.id);
  // One outfit is one outfit.
  labNum.value = state === undefined || reward.type === ItemType.CLOTHES ? '' : amountText(reward);
  imgGou.visible = state === TaskState.Received;
  light.visible = state === TaskState.Available;
}

function plateOf(state?: TaskState): string {
  if (state === undefined || state === TaskState.OutTime) return 'life/plate-later.png';
  if (state === TaskState.Received) return 'life/plate-done.png';
  return state === TaskState.Available ? 'life/plate-ready.png' : 'life/plate-now.png';
}
