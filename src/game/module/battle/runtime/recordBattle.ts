import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { type Cancel, clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';

const LONGEST_SECONDS = 300;
/** The host needs a moment between two recordings. */
const PAUSE_MS = 1000;

/** Has the host record the battle, where it can, anew if a recording runs already. Gives back what ends the wait. */
export function recordBattle(): Cancel {
  const host = PlatformManager.getInstance().getSdk();
  let forget: Cancel = () => {};
  if (!host.canRecord) return forget;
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
