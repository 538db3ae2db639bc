import { Singleton } from '#app/base/Singleton';
import type { EventData, EventType, ListenerOf } from './EventArguments';

/** Any listener, as they are kept. */
type Listener = (...args: never[]) => void;

interface Registration {
  readonly caller: unknown;
  readonly listener: Listener;
  readonly args: readonly unknown[];
  readonly once: boolean;
}

/** The event bus: modules say here that something changed, and whoever listens redraws. */
export class EventCenter extends Singleton {
  private readonly registrations = new Map<EventType, readonly Registration[]>();

  /** Fires at once. A list is handed to the listeners as separate arguments, anything else as one. */
  event<Event extends EventType>(type: Event, data?: EventData<Event>): void {
    const fired = data === undefined ? [] : Array.isArray(data) ? data : [data];
    // Lists are replaced, never edited: a listener may add or remove listeners while this loop runs.
    for (const registration of this.registrations.get(type) ?? []) {
      const { caller, listener, args, once } = registration;
      if (!this.registrations.get(type)?.includes(registration)) continue;
      if (once) this.remove(type, (other) => other === registration);
      (listener as (...args: unknown[]) => void).call(caller, ...args, ...fired);
    }
  }

  /** The listener runs with the caller as its `this`; the same pair registered again replaces the first. */
  on<Event extends EventType, Own extends readonly unknown[] = []>(
    type: Event,
    caller: unknown,
    listener: ListenerOf<Event, Own>,
    args?: Own,
  ): void {
    this.add(type, { caller, listener: listener as unknown as Listener, args: args ?? [], once: false });
  }

  once<Event extends EventType, Own extends readonly unknown[] = []>(
    type: Event,
    caller: unknown,
    listener: ListenerOf<Event, Own>,
    args?: Own,
  ): void {
    this.add(type, { caller, listener: listener as unknown as Listener, args: args ?? [], once: true });
  }

  off(type: EventType, caller: unknown, listener: Listener): void {
    this.remove(type, (other) => other.caller === caller && other.listener === listener);
  }

  /** Listens until the returned function is called; made for a view's `whileOpen`. */
  listen<Event extends EventType>(type: Event, listener: ListenerOf<Event>): () => void {
    const caller = {};
    this.add(type, { caller, listener: listener as Listener, args: [], once: false });
    return () => this.off(type, caller, listener as Listener);
  }

  static event<Event extends EventType>(type: Event, data?: EventData<Event>): void {
    EventCenter.getInstance().event(type, data);
  }

  static listen<Event extends EventType>(type: Event, listener: ListenerOf<Event>): () => void {
    return EventCenter.getInstance().listen(type, listener);
  }

  private add(type: EventType, registration: Registration): void {
    this.off(type, registration.caller, registration.listener);
    this.registrations.set(type, [...(this.registrations.get(type) ?? []), registration]);
  }

  private remove(type: EventType, matches: (registration: Registration) => boolean): void {
    const left = (this.registrations.get(type) ?? []).filter((registration) => !matches(registration));
    this.registrations.set(type, left);
  }
}
