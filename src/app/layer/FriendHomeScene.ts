import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { FriendController } from '#game/module/friend/FriendController';
import { GameScene } from './GameScene';

/** A visit to a friend. His room is built once the screen has fully appeared. */
export class FriendHomeScene extends GameScene {
  override onEnter(): void {
    super.onEnter();
    UIManager.getInstance().open(ScreenId.FriendHome, () => FriendController.getInstance().createFriendRoom());
  }
}
