import { type Cancel, clock, stage, type View } from '#engine';
import type { speechBox } from '#ui/skin/common/speechBox';

/**
 * Has somebody say something at the foot of a screen. The first touch hurries him; when he has said it all, the next tap
 * anywhere goes on. Returns what ends it early.
 */
export function speak(speech: View<ReturnType<typeof speechBox>>, html: string, goOn: () => void): Cancel {
  let stop = stage.onPress(() => speech.htmlContent.hurry());
  speech.htmlContent.say(html, () => {
    stop();
    speech.spContinue.visible = true;
    stop = stage.onTap(() => {
      stop();
      // The same tap may close something that comes up now.
      clock.nextFrame(goOn, speech);
    });
  });
  return () => stop();
}
