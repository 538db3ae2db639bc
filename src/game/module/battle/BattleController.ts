import { BaseController } from '#app/base/BaseController';
import { BattleModel } from './BattleModel';

/** Card battles. */
export class BattleController extends BaseController {
  override readonly model: BattleModel = new BattleModel(this);

  getModel(): BattleModel {
    return this.model;
  }
}
