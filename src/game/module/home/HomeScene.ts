import { GameScene } from '#app/layer/GameScene';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { HomeController } from './HomeController';

/** The player's home. A new player is welcomed first. */
export class HomeScene extends GameScene {
  override onEnter(): void {
    super.onEnter();
    const home = HomeController.getInstance();
    if (ownPlayer().getGuide() === GuideStep.GuideBuyNewPlayer) {
      UIManager.getInstance().open(ScreenId.GuideWelcome);
      home.playBgMusic();
    } else {
      home.enterRoom();
    }
  }
}
