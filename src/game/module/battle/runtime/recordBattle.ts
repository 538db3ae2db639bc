import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { type Cancel, clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';

const LONGEST_SECONDS = 300;
/** The host needs a moment between two recordings. */
const PAUSE_MS = 1000;

/** Has the one host that can do so record the battle, anew if a recording runs already. Gives back what ends the wait. */
export function recordBattle(): Cancel {
  const host = PlatformManager.getInstance().getSdk();
  let forget: Cancel = () => {};
  if (host.sdkName !== PlatformName.TT) return forget;
  if (!host.isRecordering) {
    host.startRecorder(LONGEST_SECONDS);
    return forget;
  }
  const stopListening = EventCenter.listen(EventName.RecorderChange, () => {
    stopListening();
    if (!host.isRecordering) forget = clock.after(PAUSE_MS, () => host.startRecorder(LONGEST_SECONDS));
  });
  host.stopRecorder();
  return () => {
    stopListening();
    forget();
  };
}
