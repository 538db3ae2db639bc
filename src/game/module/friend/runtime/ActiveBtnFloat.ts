import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { overHead } from '#game/module/home/room/roomRules';
import { ActiveBtnFloatUI } from '#ui/skin/friend/spareWidgets';

type Motion = Tables['motion_type'];

/** Over the head of a friend's child, whatever he does: a present for him. */
export class ActiveBtnFloat extends ActiveBtnFloatUI.Base {
  constructor(motion: Motion) {
    super();
    this.place(overHead(motion));
    listenWhileThere(this, (next: Motion) => this.place(overHead(next)), EventName.FRIEND_MOTION_CHANGE);
    this.btnActive.onTap(() => UIManager.getInstance().open(ScreenId.FriendHandsel));
    this.ani1.play(true);
  }
}
