import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import type { CircleEntry } from '#protocol/routes/friendHandler';
import type { UserInfo } from '#session/UserInfo';
import { FriendModel } from './FriendModel';

/** Friends, their messages, gifts and homes. */
export class FriendController extends BaseController {
  override readonly model: FriendModel = new FriendModel(this);

  /** Handed in at the start: who shows what friends say to posts. */
  takeCircle?: (circle: Record<string, Record<string, CircleEntry>>) => void;

  getModel(): FriendModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.friendHandler.reqFriendData': ({ friend }) => {
      this.model.setFriends(friend);
      this.reqFriendRoom();
    },
    'game.friendHandler.reqFriendRoom': ({ data, circle }) => {
      this.model.setHomes(data);
      this.takeCircle?.(circle);
    },
  };

  startData(): void {
    this.sendPackFun('game.friendHandler.reqFriendData', {});
  }

  private reqFriendRoom(): void {
    this.ask('game.friendHandler.reqFriendRoom', {});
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
