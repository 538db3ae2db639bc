import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { Box } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { offerAtTouchEnd } from '#game/uicustom/offerAtTouchEnd';
import { OutController } from '../OutController';

/** Whether the child can go out now. If not, the player is told why. */
export function isFree(): boolean {
  const reason = OutController.getInstance().getModel().getIsInOut()
    ? TextId.heIsAlreadyOut
    : HomeController.getInstance().getModel().getIsInStudy()
      ? TextId.noOutingWhileStudying
      : undefined;
  if (reason) GameUtil.flyTipsByKey(reason);
  return !reason;
}

/** Notes at the press of a button how long the outing shall be, and offers a reminder. Returns what undoes it. */
export function remindOf(button: Box, minutes: number): () => void {
  const outing = OutController.getInstance();
  return offerAtTouchEnd(
    button,
    () => outing.getModel().setOutTime(60 * minutes),
    () => outing.offerReminder(),
  );
}
