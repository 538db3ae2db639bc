import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { stage } from '#engine';
import { GameScene } from './GameScene';

/** One walks to a friend, and home again, at dusk. */
const DUSK = '#5B3F6E';

/** A visit to a friend. */
export class FriendHomeScene extends GameScene {
  override onEnter(): void {
    super.onEnter();
    stage.background = DUSK;
    UIManager.getInstance().open(ScreenId.FriendHome);
  }
}
