/*
 * Writes three texts once, when it is made: the money earned per second, and what is left of the
 * garbage and cat rewards in the room of the player's current stage. Later changes aren't
 * followed.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { WorkingController } from '#game/module/working/WorkingController';
import { ownPlayer } from '#session/ownPlayer';
import { ConsoleInfoUI } from '#ui/skin/working/ConsoleInfoUI';
import { HomeController } from '../HomeController';

/** Tells what the home brings without anybody doing anything, for those who tune the game. */
export class HomeConsoleInfo extends ConsoleInfoUI.Base {
  constructor() {
    super();
    const user = ownPlayer();
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(user.getStage());
    // For a limit of 10 and rewards of 3 and 10 this gives "7，0，", one remainder for each reward.
    const left = (most: number, rewards: readonly number[]) => rewards.map((reward) => `${most - reward}，`).join('');
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    this.labWorkCoin.text = perSecond + GameUtil.getDictionaryByKey(TextId.perSecond);
    this.labGarbage.text = left(room?.clean_max ?? 0, user.getGarbageReward());
    this.labCat.text = left(room?.cat_max ?? 0, user.getCatReward());
  }
}
