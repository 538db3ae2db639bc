import { GuideController } from '#app/guide/GuideController';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Box } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { GuideStep } from '#protocol/enums/GuideStep';

/** Has the host lay its own button over one of the game's; only two hosts have a game club. */
export function placeGameClub(club: Box, moreGames: Box): void {
  switch (PlatformManager.getInstance().sdkName) {
    case PlatformName.WEIXIN:
      layOver(club);
      club.visible = GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
      break;
    case PlatformName.VIVO:
      layOver(moreGames);
      break;
    default:
      club.visible = false;
  }
}

/** The host counts in pixels of the page. */
function layOver(button: Box): void {
  const { dpr } = ScreenAdapter;
  const { x, y } = button.localToStage(0, 0);
  const scale = dpr * ScreenAdapter.ins.uiScale;
  PlatformManager.getInstance()
    .getSdk()
    .createGameClubButton(x * dpr, y * dpr, button.width * scale, button.height * scale);
}
