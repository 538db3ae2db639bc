import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { WeekendController } from '#game/module/weekend/WeekendController';
import { InviteModel } from './InviteModel';

/** Invitations of new players and their rewards. */
export class InviteController extends BaseController {
  override readonly model: InviteModel = new InviteModel(this);

  getModel(): InviteModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.inviteHandler.reqInviteData': ({ data, data2, data3 }) => {
      this.model.setInvited(data);
      const weekend = WeekendController.getInstance().getModel();
      weekend.setExchangeTimesInfo(data3);
      weekend.setWeekendClothesInfo(data2);
    },
  };

  reqInviteData(): void {
    this.sendPackFun('game.inviteHandler.reqInviteData', {});
  }
}
