import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HomeTile } from '#ui/kit';
import { HomeDecorationUI } from '#ui/skin/home/homeButtons';
import { openAfterGuide, showNews, unlock } from './homeButton';

/** To the furniture, study items and gifts. */
export class HomeDecoration extends HomeTile {
  constructor() {
    super(HomeDecorationUI);
    unlock(this, {
      step: GuideStep.GuideBuyBed,
      action: GuideActionId.ShowDecoration,
    });
    showNews(this.dot, canBuySomething, EventName.RoomRed);
    this.onTap(() => openAfterGuide(this, ScreenId.Decoration));
  }
}

function canBuySomething(): boolean {
  const room = DecorationController.getInstance().getModel();
  return room.getRoomRed() || room.getStudyRed() || room.getGiftRed();
}
