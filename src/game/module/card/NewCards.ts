import { EventCenter } from '#app/event/EventCenter';
import type { EventName } from '#app/event/EventName';

/** Cards that the player hasn't looked at yet. Fires its event when there are others. */
export class NewCards {
  #ids: readonly number[] = [];

  constructor(private readonly event: EventName) {}

  get ids(): readonly number[] {
    return this.#ids;
  }

  add(id: number): void {
    if (!this.#ids.includes(id)) this.change([...this.#ids, id]);
  }

  remove(id: number): void {
    if (this.#ids.includes(id)) this.change(this.#ids.filter((other) => other !== id));
  }

  clear(): void {
    if (this.#ids.length > 0) this.change([]);
  }

  private change(ids: readonly number[]): void {
    this.#ids = ids;
    EventCenter.event(this.event);
  }
}
