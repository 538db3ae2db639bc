import { GuideController } from '#app/guide/GuideController';
import { tr } from '#app/language/tr';
import { PlatformManager } from '#platform/PlatformManager';
import { placeOnPage } from '#platform/placeOnPage';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { RoundButton } from '#ui/kit';

/** Some hosts lay a button of their own over one of the game's, which is there for nothing else. */
export async function placeGameClub(club: RoundButton): Promise<void> {
  const sdk = PlatformManager.getInstance().getSdk();
  const { left, top, width, height } = placeOnPage(club);
  const hide = () => {
    club.visible = false;
  };
  hide();
  club.text = tr(sdk.clubCaption);
  if (!(await sdk.createGameClubButton(left, top, width, height, hide))) return;
  club.visible = GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
}
