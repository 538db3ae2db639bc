import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { baseOf } from '#engine';
import { AchievementBoxUI } from '#ui/skin/achievement/AchievementBoxUI';
import { AchievementController } from '../AchievementController';
import { sortByState } from './claimLook';

/** Everything there is to reach in the child's stage. */
export class AchievementBox extends baseOf(() => AchievementBoxUI) {
  constructor() {
    super();
    listenWhileThere(this, () => this.init(), EventName.AchievementRefresh, EventName.Relogin);
  }

  init(): void {
    this.listData.items = sortByState(AchievementController.getInstance().getModel().getAchievementInfo());
  }
}
