import { GameUtil } from '#app/common/GameUtil';
import { type Box, clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { OutController } from '../OutController';

/** Whether the child can go out now. If not, the player is told why. */
export function isFree(): boolean {
  const reason = OutController.getInstance().getModel().getIsInOut()
    ? 785
    : HomeController.getInstance().getModel().getIsInStudy()
      ? 786
      : undefined;
  if (reason) GameUtil.flyTipsByKey(reason);
  return !reason;
}

/**
 * Notes at the press of a button how long the outing shall be, and offers a reminder at the end of that touch: one host
 * lets the game ask for it only then.
 */
export function remindOf(button: Box, minutes: number): () => void {
  let forget = () => {};
  const end = () => {
    forget();
    forget = () => {};
  };
  const undoPress = button.onPress(() => {
    end();
    OutController.getInstance()
      .getModel()
      .setOutTime(60 * minutes);
    forget = PlatformManager.getInstance()
      .getSdk()
      .onTouchEnd(() => OutController.getInstance().offerReminder());
  });
  // The host tells of the end of the touch after the game.
  const undoRelease = button.onRelease(() => clock.nextFrame(end));
  button.once('destroyed', end);
  return () => {
    undoPress();
    undoRelease();
    end();
  };
}
