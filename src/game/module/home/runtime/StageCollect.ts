import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Digits } from '#engine';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import { StageCollectUI } from '#ui/skin/home/StageCollectUI';

/** Page of the achievement screen. */
const ACHIEVEMENTS = 1;

/** How many cards and photos of the present stage are collected. */
export class StageCollect extends StageCollectUI.Base {
  constructor() {
    super();
    const { numCard, numCardRed, numCardMax, btnCard } = this.cards;
    const cards = AchievementController.getInstance().getModel().getAchievementInfo();
    showCount(cards.filter(({ status }) => status > 0).length, cards.length, numCard, numCardRed, numCardMax);
    btnCard.onTap(() => {
      EventCenter.event(EventName.HomeUIHide);
      const closeSetting = () => UIManager.getInstance().close(ScreenId.Setting);
      UIManager.getInstance().open(ScreenId.Achievement, closeSetting, ACHIEVEMENTS);
    });

    const { numIll, numIllRed, numIllMax, btnIll } = this.photos;
    const events = EmergencyController.getInstance().getModel();
    const photos = events.getOutStoryByCurStage();
    const taken = photos.filter((photo) => events.getEmergencyCompleteInfosById(photo.event_friends_id));
    showCount(taken.length, photos.length, numIll, numIllRed, numIllMax);
    btnIll.onTap(() => UIManager.getInstance().open(ScreenId.Illustration, null, IllustrationTab.OutStory));
  }
}

/** An incomplete collection is counted in red. */
function showCount(collected: number, total: number, plain: Digits, red: Digits, max: Digits): void {
  plain.value = red.value = collected;
  max.value = total;
  plain.visible = collected === total;
  red.visible = !plain.visible;
}
