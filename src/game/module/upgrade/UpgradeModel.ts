import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import type { AttrLevelInfo } from '#game/module/home/homeRules';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import type { AttrType } from '#protocol/enums/AttrType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { AttributeName } from '#protocol/PlayerRecord';
import { ownPlayer } from '#session/ownPlayer';
import type { UserInfo } from '#session/UserInfo';

const UNKNOWN_DAYS = 9999;

/** Rows of the `config` table that bound the grades, and what stands in for a missing one: percent of the best title. */
const GRADE_BOUNDS = [
  [15, 20],
  [16, 40],
  [17, 80],
  [18, 100],
] as const;

type Title = Tables['stage_evaluation'];
type LevelOf = (type: AttrType) => AttrLevelInfo | undefined;

/** The child's title in his stage of life, and how far it is to the next one. */
export class UpgradeModel extends BaseModel {
  private evaluationInfo?: Title;
  private curStageEvaluationCfgs?: Title[];
  private evalutionLevel?: ReadonlyMap<number, number>;

  /** The best title of its stage that the child has earned; the first one is everybody's. */
  getCurEvaluationInfo(): Title | undefined {
    const titles = this.getCurStageEvaluationCfgs();
    if (!titles) return noTitles();
    const title = titles.findLast((row) => this.isMeetTheRequirements(row)) ?? titles[0];
    if (title !== this.evaluationInfo) {
      this.evaluationInfo = title;
      EventCenter.event(EventName.EvaluationUpdate);
    }
    return title;
  }

  updateCurEvaluation(): void {
    this.getCurEvaluationInfo();
  }

  /** The title of a friend, or of the child as it was in another year. */
  getCurEvaluationInfoByAttr(record: UserInfo): Title | undefined {
    const titles = titlesOf(record.getStage());
    return titles
      ? (titles.findLast((row) => this.isMeetTheRequirementsByAttrNum(row, record)) ?? titles[0])
      : noTitles();
  }

  isMeetTheRequirements(title: Title): boolean {
    return isEarned(title, (type) => HomeController.getInstance().getModel().getCurAttrInfo(type));
  }

  isMeetTheRequirementsByAttrNum(title: Title, record: UserInfo): boolean {
    const home = HomeController.getInstance().getModel();
    return isEarned(title, (type) => home.getAttrInfoByTypeAndExp(type, Math.max(0, record.getAttr(type))));
  }

  /** All titles of the child's stage, from weak to strong. */
  getCurStageEvaluationCfgs(): Title[] | undefined {
    const stage = ownPlayer().getStage();
    if (this.curStageEvaluationCfgs?.[0]?.stage_id !== stage) this.curStageEvaluationCfgs = titlesOf(stage);
    return this.curStageEvaluationCfgs;
  }

  getCurMaxEvaluationCfg(): Title | null {
    return this.getCurStageEvaluationCfgs()?.at(-1) ?? null;
  }

  /** Up to which percent of the best title each grade reaches, from fail (0) to excellent (3). */
  getEvalutionLevel(): ReadonlyMap<number, number> {
    this.evalutionLevel ??= new Map(
      GRADE_BOUNDS.map(([row, percent], grade) => [grade, configValue(row, 'data1', percent)]),
    );
    return this.evalutionLevel;
  }

  /** The child's days until the next stage of life may begin. */
  getDaysRequiredToUpgradeToTheNextStage(): number {
    const user = ownPlayer();
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'stage_id', user.getStage());
    return row ? row.max_exp - user.getExp() : UNKNOWN_DAYS;
  }

  /** The child is old enough for the next stage, and the server knows it. */
  getCanUpgrade(): boolean {
    const isDue = ownPlayer().getChange() === GrowthChange.NextStage;
    return isDue && this.getDaysRequiredToUpgradeToTheNextStage() === 0;
  }
}

function titlesOf(stage: number): Title[] | undefined {
  return ConfigManager.getInstance().getDataByType(ConfigTable.STAGE_EVALUATION, 'stage_id', stage, false) ?? undefined;
}

function isEarned(title: Title, levelOf: LevelOf): boolean {
  return ATTRIBUTES.every((type) => {
    const name = attributeNames[type] as AttributeName;
    return (levelOf(type)?.lv ?? 0) >= title[`${name}_lv`];
  });
}

function noTitles(): undefined {
  console.warn('当前阶段评价不存在');
}
