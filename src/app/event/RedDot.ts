import { EventCenter } from './EventCenter';
import type { EventName } from './EventName';

/** Says that something waits for the player, and fires its event when that changes. */
export class RedDot {
  #isOn = false;

  constructor(private readonly event: EventName) {}

  get isOn(): boolean {
    return this.#isOn;
  }
  set isOn(isOn: boolean) {
    if (isOn === this.#isOn) return;
    this.#isOn = isOn;
    EventCenter.event(this.event);
  }
}
