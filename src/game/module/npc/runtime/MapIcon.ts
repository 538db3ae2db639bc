import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { openOverHome, unlock } from '#game/module/home/runtime/homeButton';
import { ownPlayer } from '#session/ownPlayer';
import { RoundButton } from '#ui/kit';
import { MapIconUI } from '#ui/skin/home/homeButtons';

/** The town is for those who go to middle school. */
export class MapIcon extends RoundButton {
  constructor() {
    super(MapIconUI);
    unlock(this, { action: GuideActionId.ShowMap });
    this.visible &&= ownPlayer().getStage() >= 6;
    this.onTap(() => openOverHome(ScreenId.NpcMap));
  }
}
