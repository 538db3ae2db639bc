import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { InviteModel } from './InviteModel';

/** Invitations of new players and their rewards. */
export class InviteController extends BaseController {
  override readonly model: InviteModel = new InviteModel(this);

  getModel(): InviteModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.inviteHandler.reqInviteData' && isSuccess(body)) this.model.setInvited(body.data);
  }

  reqInviteData(): void {
    this.sendPackFun('game.inviteHandler.reqInviteData', {});
  }
}
