import { GuideController } from '#app/guide/GuideController';
import { tr } from '#app/language/tr';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { RoundButton } from '#ui/kit';

/** Some hosts lay a button of their own over one of the game's, which is there for nothing else. */
export async function placeGameClub(club: RoundButton): Promise<void> {
  const sdk = PlatformManager.getInstance().getSdk();
  const { dpr } = ScreenAdapter;
  const { x, y } = club.localToStage(0, 0);
  // The host counts in pixels of the page.
  const scale = dpr * ScreenAdapter.ins.uiScale;
  const hide = () => {
    club.visible = false;
  };
  hide();
  club.text = tr(sdk.clubCaption);
  if (!(await sdk.createGameClubButton(x * dpr, y * dpr, club.width * scale, club.height * scale, hide))) return;
  club.visible = GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
}
