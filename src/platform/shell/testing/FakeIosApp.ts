import type { IosBridge, IosEvents, IosPage } from '../IosBridge';

type Listener = (told: unknown) => void;

/** The iOS app around a page that has none: notes what it is called with, and tells the game what it is told to. */
export class FakeIosApp {
  readonly calls: unknown[][] = [];
  private readonly listeners = new Map<string, Listener>();

  readonly page: IosPage = {
    ios_version: 'v1',
    Bridge: {
      OCBridge: {
        Ins: new Proxy({} as IosBridge, {
          get: (_, name) => (name === 'on' ? this.listen : (...given: unknown[]) => this.calls.push([name, ...given])),
        }),
      },
    },
  };

  private readonly listen = (event: string, _caller: object, listener: Listener) => this.listeners.set(event, listener);

  takeCalls(): unknown[][] {
    return this.calls.splice(0);
  }

  tell<Event extends keyof IosEvents>(event: Event, told: IosEvents[Event]): void {
    this.listeners.get(event)?.(told);
  }
}
