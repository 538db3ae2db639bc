import { PlatformManager } from '#platform/PlatformManager';
import type { RecommendedGame } from '#platform/PlatformSdk';
import { SingleRecommendUI } from '#ui/skin/home/SingleRecommendUI';

/** Another game, which a tap opens. */
export class SingleRecommed extends SingleRecommendUI.Base {
  private game?: RecommendedGame;

  constructor() {
    super();
    this.onTap(() => {
      if (this.game)
        PlatformManager.getInstance().getSdk().navigateToMiniProgram(this.game.to_appid, this.game.jump_path);
    });
  }

  show(game: RecommendedGame): void {
    this.game = game;
    this.imgIcon.skin = game.icon;
    this.labName.text = game.togame_name;
  }
}
