import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { InviteModel } from './InviteModel';

/** Invitations of new players and their rewards. */
export class InviteController extends BaseController {
  override readonly model: InviteModel = new InviteModel(this);

  getModel(): InviteModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.inviteHandler.reqInviteData': ({ data }) => this.model.setInvited(data),
  };

  reqInviteData(): void {
    this.sendPackFun('game.inviteHandler.reqInviteData', {});
  }
}
