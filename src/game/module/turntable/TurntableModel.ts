import { BaseModel } from '#app/base/BaseModel';

export class TurntableModel extends BaseModel {
  /** Forgets the prizes on the wheel: they belong to a stage of life. */
  resetTurnData(): void {}
}
