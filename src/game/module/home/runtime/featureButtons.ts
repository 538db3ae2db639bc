import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';
import { UserController } from '#session/UserController';
import { RoundButton, type RoundButtonOptions } from '#ui/kit';
import { HomeTurntableUI, MapIconUI } from '#ui/skin/home/homeButtons';
import { type Entrance, openOverHome, unlock } from './homeButton';

// Ways to features that are still to come. Each is hidden until its feature brings a screen.

class FeatureButton extends RoundButton {
  constructor(face: RoundButtonOptions, entrance: Entrance & { screen: ScreenId }) {
    super(face);
    unlock(this, entrance);
    this.onTap(() => openOverHome(entrance.screen));
  }
}

export class HomeTurntable extends FeatureButton {
  constructor() {
    super(HomeTurntableUI, { screen: ScreenId.TurnTable, feature: GuideStep.FuncGuideTurntable });
  }
}

/** The town is for those who go to middle school. */
export class MapIcon extends FeatureButton {
  constructor() {
    super(MapIconUI, { screen: ScreenId.NpcMap, action: GuideActionId.ShowMap });
    this.visible &&= UserController.getInstance().getUserInfo().getStage() >= 6;
  }
}
