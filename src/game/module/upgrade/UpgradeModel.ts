import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { UserController } from '#session/UserController';

const UNKNOWN_DAYS = 9999;

export class UpgradeModel extends BaseModel {
  /** The child's days until the next stage of life may begin. */
  getDaysRequiredToUpgradeToTheNextStage(): number {
    const user = UserController.getInstance().getUserInfo();
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'stage_id', user.getStage());
    return row ? row.max_exp - user.getExp() : UNKNOWN_DAYS;
  }
}
