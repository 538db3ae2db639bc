import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { isSuccess } from '#protocol/isSuccess';
import type { UserInfo } from '#session/UserInfo';
import { FriendModel } from './FriendModel';

/** Friends, their messages, gifts and homes. */
export class FriendController extends BaseController {
  override readonly model: FriendModel = new FriendModel(this);

  getModel(): FriendModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.friendHandler.reqFriendData' && isSuccess(body)) {
      this.model.setFriends(body.friend);
      this.reqFriendRoom();
    } else if (route === 'game.friendHandler.reqFriendRoom') {
      LoadingIndicator.getInstance().hideLoading();
      if (isSuccess(body)) this.model.setHomes(body.data);
    }
  }

  startData(): void {
    this.sendPackFun('game.friendHandler.reqFriendData', {});
  }

  private reqFriendRoom(): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.friendHandler.reqFriendRoom', {});
  }

  /** Builds the room of the friend who is visited. */
  createFriendRoom(): void {}

  /** The friend whose home is being visited. */
  getFriendUserinfo(): UserInfo | null {
    return null;
  }

  /** A friend has asked, written or given something. */
  getFriendTips(): boolean {
    return false;
  }
}
