import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { MAX_STAGE } from '#protocol/constants';
import type { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { TaskState } from '#protocol/enums/TaskState';
import { readRewards } from '#protocol/rewards';
import type { Collection } from '#protocol/routes';
import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { ownPlayer } from '#session/ownPlayer';
import { chainsOf, isOpenTo, pointsBefore } from './lifeRules';

type Task = Tables['grow_task'];

export interface StageCaption {
  stage_id: number;
  desc: string;
}

/** The captions of the stages. */
const CAPTIONS: readonly TextId[] = [
  TextId.heIsBorn,
  TextId.heIsAToddler,
  TextId.startsKindergarten,
  TextId.startsPrimarySchool,
  TextId.reachesUpperGrades,
  TextId.startsMiddleSchool,
  TextId.startsHighSchool,
  TextId.startsUniversity,
];

/** The tasks of his whole childhood, and how far he is with them. */
export class LifeModel extends BaseModel {
  private readonly lifeTaskInfo = new Map<number, LifeTaskRecord>();
  /** A reward waits that he may have. */
  private readonly lifeTaskRed = new RedDot(EventName.LifeTaskRed);
  private lastAttributes: Record<string, StageAttributes> = {};
  private chains?: readonly Task[][][];
  private captions?: readonly StageCaption[];

  override reset(): void {
    this.lifeTaskInfo.clear();
  }

  setLifeTaskInfo(tasks: Collection<LifeTaskRecord>): void {
    this.lifeTaskInfo.clear();
    for (const task of Object.values(tasks)) if (task?.stask_id) this.lifeTaskInfo.set(task.stask_id, { ...task });
    this.tellChange();
  }

  updateLifeTask(task: LifeTaskRecord): void {
    const known = this.lifeTaskInfo.get(task.stask_id);
    if (known) Object.assign(known, { num: task.num, received: task.received });
    else this.lifeTaskInfo.set(task.stask_id, { ...task });
    this.tellChange();
  }

  tellChange(): void {
    const hasPass = ownPlayer().getPassCheck() > 0;
    this.lifeTaskRed.isOn = [...this.lifeTaskInfo.values()].some(
      ({ stask_id, received }) =>
        received === TaskState.Available && isOpenTo(this.getLifeTaskCfgById(stask_id), hasPass),
    );
    EventCenter.event(EventName.LifeTaskRefresh);
  }

  /** As he grows, a task that has its day may be too late. */
  checkOutTime(): void {
    const day = ownPlayer().getExp();
    const late = [...this.lifeTaskInfo.values()].filter((task) => {
      const date = this.getLifeTaskCfgById(task.stask_id)?.date ?? 0;
      return task.received === TaskState.Process && date !== 0 && day >= date;
    });
    for (const task of late) task.received = TaskState.OutTime;
    if (late.length > 0) EventCenter.event(EventName.LifeTaskRefresh);
  }

  getLifeTaskInfoByTaskId(id: number): LifeTaskRecord | null {
    return this.lifeTaskInfo.get(id) ?? null;
  }

  getLifeTaskCfgById(id: number): Task | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.GROW_TASK, id) ?? null;
  }

  /** The task whose reward is an outfit. */
  getTaskOfOutfit(id: number): Task | undefined {
    const tasks = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.GROW_TASK);
    return tasks?.find(({ reward }) =>
      readRewards(reward).some((prize) => prize.type === ItemType.CLOTHES && prize.id === id),
    );
  }

  /** The tasks of each place in a stage, as they follow one another. */
  getLifeTaskCfgByStage(stage: number): Task[][] | null {
    if (!this.chains) {
      const tasks = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.GROW_TASK) ?? [];
      this.chains = Array.from({ length: MAX_STAGE }, (_, index) => chainsOf(tasks, index + 1));
    }
    return this.chains[stage - 1] ?? null;
  }

  getStageDataByStage(stage: number): StageCaption | undefined {
    this.captions ??= CAPTIONS.map((caption, index) => ({
      stage_id: index + 1,
      desc: GameUtil.getDictionaryByKey(caption),
    }));
    return this.captions[stage - 1];
  }

  getLifeTaskRed(): boolean {
    return this.lifeTaskRed.isOn;
  }

  // ---- what he could do before ----

  initLastAttr(attributes: Record<string, StageAttributes> = {}): void {
    this.lastAttributes = attributes;
  }

  /** The level with which he came into this stage. */
  getLastStageAttrLvByType(type: AttrType): number {
    const points = pointsBefore(this.lastAttributes[ownPlayer().getStage() - 1], type);
    return HomeController.getInstance().getModel().getAttrInfoByTypeAndExp(type, points)?.lv ?? 0;
  }

  /** Levels that he has gained since. */
  getAttrAddLvByType(type: AttrType): number | undefined {
    const now = HomeController.getInstance().getModel().getCurAttrInfo(type);
    return now && now.lv - this.getLastStageAttrLvByType(type);
  }
}
