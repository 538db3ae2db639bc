import { GameUtil } from '#app/common/GameUtil';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';

/** Marks a button as paid with an advertisement, or with one of the player's cards that spare him one. */
export function payByAdvert(button: ToneButton): void {
  const hasCard = UserController.getInstance().getUserInfo().getAdvJump() > 0;
  button.tone = 'violet';
  button.pays = hasCard ? undefined : 'advert';
  button.icon = hasCard ? GameUtil.getAdUrlByPlatform() : undefined;
}
