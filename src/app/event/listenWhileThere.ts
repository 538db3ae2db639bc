import type { Box } from '#engine';
import type { ArgumentsOf } from './EventArguments';
import { EventCenter } from './EventCenter';
import type { EventName } from './EventName';

/** Hears events for as long as the control is there. */
export function listenWhileThere<Event extends EventName>(
  control: Box,
  handler: (...args: ArgumentsOf<Event>) => void,
  ...events: Event[]
): void {
  for (const event of events) control.once('destroyed', EventCenter.listen(event, handler));
}
