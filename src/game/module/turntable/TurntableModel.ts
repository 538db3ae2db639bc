import { BaseModel } from '#app/base/BaseModel';
import { configValue } from '#app/config/configValue';

export class TurntableModel extends BaseModel {
  /** Turns a day. */
  getMaxTurnNum(): number {
    return configValue(101, 'data1', 10);
  }

  /** Forgets the prizes on the wheel: they belong to a stage of life. */
  resetTurnData(): void {}
}
