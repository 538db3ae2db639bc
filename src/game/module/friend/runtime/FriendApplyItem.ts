import { StringUtil } from '#app/common/StringUtil';
import type { FriendRequest } from '#protocol/routes/friendHandler';
import { ItemApplyUI } from '#ui/skin/friend/ItemApplyUI';
import { FriendController } from '../FriendController';

/** Somebody at the door, who is asked in or sent away. */
export class FriendApplyItem extends ItemApplyUI.Base {
  private id = 0;

  constructor() {
    super();
    this.btnAgree.onTap(() => FriendController.getInstance().agreeFriend(this.id));
    this.btnRef.onTap(() => FriendController.getInstance().refFriend(this.id));
  }

  setItemInfo({ friend_id, face, name }: FriendRequest): void {
    this.id = Number(friend_id);
    // A row that has left is used again for the next.
    this.x = 0;
    this.scaleY = 1;
    this.pHead.setIcon(face);
    this.labName.text = StringUtil.getInstance().getNewName(name);
  }
}
