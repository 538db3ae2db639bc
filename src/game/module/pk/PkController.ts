import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import type { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { UserController } from '#session/UserController';
import { PkModel } from './PkModel';

/** Challenges between players. */
export class PkController extends BaseController {
  override readonly model: PkModel = new PkModel(this);

  getModel(): PkModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'match.matchHandler.reqPK': ({ list }) => this.model.setPkPlayerList(list?.list),
  };

  /** Asks who could be challenged. */
  reqPK(): void {
    this.ask('match.matchHandler.reqPK', { exp: UserController.getInstance().getUserInfo().getExp() });
  }

  /** Tells how a challenge ended. There are none yet. */
  reqWinPK(_outcome: BattleOutcome, _double = 1): void {}
}
