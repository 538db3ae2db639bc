import { GameUtil } from '#app/common/GameUtil';
import { IncentiveType } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import type { ToneButton } from '#ui/kit';

/**
 * Marks a button as paid with an advertisement, or with one of the player's cards that spare him one. Where `mayShare`
 * is set, some hosts would rather have the game shared.
 */
export function payByAdvert(button: ToneButton, mayShare = false): void {
  const isShare = mayShare && PlatformManager.getInstance().getSdk().getIncentiveType() === IncentiveType.Share;
  const hasCard = ownPlayer().getAdvJump() > 0;
  button.tone = 'violet';
  button.pays = isShare || hasCard ? undefined : 'advert';
  button.icon = isShare ? 'common/yqhy_icon_00.png' : hasCard ? GameUtil.getAdUrlByPlatform() : undefined;
}
