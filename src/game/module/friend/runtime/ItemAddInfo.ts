import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import type { Candidate } from '#protocol/routes/friendHandler';
import { ItemAddInfoUI } from '#ui/skin/friend/ItemAddInfoUI';
import { FriendController } from '../FriendController';

/** Somebody who could become a friend, and the button that asks him. */
export class ItemAddInfo extends ItemAddInfoUI.Base {
  private candidate?: Candidate;

  constructor() {
    super();
    this.btnGo.onTap(() => this.greet());
    listenWhileThere(this, () => this.showButton(), EventName.FRIEND_ADD_USER);
  }

  setItemInfo(candidate: Candidate): void {
    this.candidate = candidate;
    this.pHead.setIcon(candidate.face);
    this.labName.text = StringUtil.getInstance().getNewName(candidate.name);
    this.showButton();
  }

  private showButton(): void {
    this.btnGo.tone = this.obstacle ? 'grey' : 'mint';
  }

  /** Why he can't be asked. */
  private get obstacle(): TextId | undefined {
    if (!this.candidate) return undefined;
    const { friend_id, accept_friend } = this.candidate;
    const model = FriendController.getInstance().getModel();
    if (accept_friend !== 1) return TextId.takesNoFriendRequests;
    if (model.getFriendIsExist(friend_id)) return TextId.alreadyFriends;
    return model.checkIsOldApplyId(friend_id) ? TextId.alreadyAskedForFriendship : undefined;
  }

  private greet(): void {
    if (!this.candidate) return;
    const controller = FriendController.getInstance();
    const refusal =
      this.obstacle ?? (controller.getModel().getIsMaxCount() ? TextId.noRoomForAnotherFriend : undefined);
    if (refusal) GameUtil.flyTipsByKey(refusal);
    else controller.addFriend(this.candidate.friend_id);
  }
}
