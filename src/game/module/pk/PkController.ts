import { BaseController } from '#app/base/BaseController';
import type { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { PkModel } from './PkModel';

/** Challenges between players. */
export class PkController extends BaseController {
  override readonly model: PkModel = new PkModel(this);

  getModel(): PkModel {
    return this.model;
  }

  /** Tells how a challenge ended. There are none yet. */
  reqWinPK(_outcome: BattleOutcome, _double = 1): void {}
}
