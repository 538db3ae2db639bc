import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import type { AttributeName } from '#protocol/PlayerRecord';
import { UserController } from '#session/UserController';

const UNKNOWN_DAYS = 9999;

type Title = Tables['stage_evaluation'];

export class UpgradeModel extends BaseModel {
  private evaluationInfo?: Title;

  /** The best title of its stage that the child has earned; the first one is everybody's. */
  getCurEvaluationInfo(): Title | undefined {
    const stage = UserController.getInstance().getUserInfo().getStage();
    const titles = ConfigManager.getInstance().getDataByType(ConfigTable.STAGE_EVALUATION, 'stage_id', stage, false);
    if (!titles) {
      console.warn('当前阶段评价不存在');
      return undefined;
    }
    const title = titles.findLast((row) => this.isMeetTheRequirements(row)) ?? titles[0];
    if (title !== this.evaluationInfo) {
      this.evaluationInfo = title;
      EventCenter.event(EventName.EvaluationUpdate);
    }
    return title;
  }

  isMeetTheRequirements(title: Title): boolean {
    const home = HomeController.getInstance().getModel();
    return ATTRIBUTES.every((type) => {
      const name = attributeNames[type] as AttributeName;
      return (home.getCurAttrInfo(type)?.lv ?? 0) >= title[`${name}_lv`];
    });
  }

  /** The child's days until the next stage of life may begin. */
  getDaysRequiredToUpgradeToTheNextStage(): number {
    const user = UserController.getInstance().getUserInfo();
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'stage_id', user.getStage());
    return row ? row.max_exp - user.getExp() : UNKNOWN_DAYS;
  }
}
