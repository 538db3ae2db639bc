import { BaseModel } from '#app/base/BaseModel';
import type { CramInfo, StageAttributes } from '#protocol/routes/attrHandler';
import { UserController } from '#session/UserController';

export class CramModel extends BaseModel {
  private attributes: Record<string, StageAttributes> = {};

  /** Takes over what each stage of life has brought, and the class that was running. */
  initAttr({ data, user_data }: { data: Record<string, StageAttributes>; user_data?: CramInfo }): void {
    this.attributes = data;
    if (!user_data) return;
    const user = UserController.getInstance().getUserInfo();
    user.setCramStartTime(user_data.bk_begin);
    user.setCranRemainingTime(user_data.bk_left);
    user.setCramBuffTime(user_data.bk_buff_begin);
    user.setCramBuffRemainingTime(user_data.bk_buff_left);
    user.setCramDebuffTime(user_data.bk_debuff_begin);
    user.setCramId(user_data.bk_id);
    user.setAttributes(user_data);
  }

  updateCurAttrData(attributes: StageAttributes): void {
    this.attributes[UserController.getInstance().getUserInfo().getStage()] = attributes;
  }

  getAttrDataByStage(stage: number): StageAttributes | undefined {
    return this.attributes[stage];
  }

  getIsInCram(): boolean {
    return UserController.getInstance().getUserInfo().getCramId() > 0;
  }

  getIsInSleep(): boolean {
    return false;
  }

  getCramIsOpen(): boolean {
    return false;
  }
}
