/*
 * Fills its picture and name with one game from the host's list when it is built, and opens that
 * game at a tap on itself or on its button. The choice stays the same for as long as the object
 * lives.
 */
import { GameUtil } from '#app/common/GameUtil';
import { PlatformManager } from '#platform/PlatformManager';
import { settings } from '#platform/settings';
import { HallRecommendUI } from '#ui/skin/hall/HallRecommendUI';

/** Another game of the host. */
export class HallRecommend extends HallRecommendUI.Base {
  constructor() {
    super();
    const sdk = PlatformManager.getInstance().getSdk();
    const games = sdk.recommendGameInfo ?? [];
    if (games.length === 0) return;
    const preferred = GameUtil.getRandomElementFromArr(settings.preferredGames);
    // A preferred game counts if the host offers it too; otherwise chance picks from the host's
    // list.
    const game = games.find(({ to_appid }) => to_appid === preferred) ?? GameUtil.getRandomElementFromArr(games);
    this.imgIcon.skin = game.icon;
    this.labName.text = game.togame_name;
    const play = () => sdk.navigateToMiniProgram(game.to_appid, game.jump_path);
    this.onTap(play);
    this.btnStart.onTap(play);
  }
}
