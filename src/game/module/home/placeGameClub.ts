import { GuideController } from '#app/guide/GuideController';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Box } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { GuideStep } from '#protocol/enums/GuideStep';

/** Has the host lay its own button over the game's; only some hosts have a game club. */
export function placeGameClub(button: Box): void {
  const host = PlatformManager.getInstance();
  button.visible = host.sdkName === PlatformName.WEIXIN && isShown();
  if (host.sdkName !== PlatformName.WEIXIN) return;
  const { dpr } = ScreenAdapter;
  const { x, y } = button.localToStage(0, 0);
  const scale = dpr * ScreenAdapter.ins.uiScale;
  host.getSdk().createGameClubButton(x * dpr, y * dpr, button.width * scale, button.height * scale);
}

function isShown(): boolean {
  return GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
}
