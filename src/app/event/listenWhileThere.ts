import type { Box } from '#engine';
import { EventCenter } from './EventCenter';
import type { EventName } from './EventName';

/** Hears events for as long as the control is there. */
export function listenWhileThere(control: Box, handler: (...args: never[]) => void, ...events: EventName[]): void {
  for (const event of events) control.once('destroyed', EventCenter.listen(event, handler));
}
