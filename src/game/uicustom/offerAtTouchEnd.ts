import { type Box, clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';

/**
 * Offers a reminder at the end of a touch on a button: one host lets the game ask for it only then. `prepare` notes at the
 * press what it shall be about. Returns what undoes it.
 */
export function offerAtTouchEnd(button: Box, prepare: () => void, offer: () => void): () => void {
  let forget = () => {};
  const end = () => {
    forget();
    forget = () => {};
  };
  const undoPress = button.onPress(() => {
    end();
    prepare();
    forget = PlatformManager.getInstance().getSdk().onTouchEnd(offer);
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
