import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeTile } from '#ui/kit';
import { HomeDecorationUI } from '#ui/skin/home/homeButtons';
import { showNews, unlock } from './homeButton';

/** To the furniture, study items and gifts. */
export class HomeDecoration extends HomeTile {
  constructor() {
    super(HomeDecorationUI);
    unlock(this, {
      step: GuideStep.GuideBuyBed,
      action: GuideActionId.ShowDecoration,
    });
    showNews(this.dot, canBuySomething, EventName.RoomRed);
    // The guide chooses a page at the same tap, which has to happen before the screen looks for it.
    this.onTap(() => {
      EventCenter.event(EventName.HomeUIHide);
      clock.endOfFrame(() => UIManager.getInstance().open(ScreenId.Decoration), this);
    });
  }
}

function canBuySomething(): boolean {
  const room = DecorationController.getInstance().getModel();
  return room.getRoomRed() || room.getStudyRed() || room.getGiftRed();
}
