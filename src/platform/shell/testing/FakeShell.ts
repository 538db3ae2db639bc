type Call = [name: string, ...given: unknown[]];

/** The Android app around a page that has none: notes what it is called with and answers like an app, later. */
export class FakeShell {
  readonly calls: Call[] = [];
  /** What becomes of the next video. */
  video: 'watched' | 'left' | 'loadFail' = 'watched';
  /** Functions that throw. */
  readonly broken = new Set<string>();

  /** What the game sees. */
  readonly api = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? (...given: unknown[]) => this.call(name, given) : undefined) },
  );

  /** What one function was called with, each time. */
  given(name: string): unknown[][] {
    return this.calls.filter(([called]) => called === name).map(([, ...given]) => given);
  }

  /** Tells the game something, asked or not. */
  say(eventId: number, code: number, ext: unknown = '', cbId?: number): void {
    const page = globalThis as unknown as { nativeCallJS(text: string): void };
    page.nativeCallJS(JSON.stringify({ eventId, cbId, code, ext }));
  }

  private call(name: string, given: unknown[]): void {
    this.calls.push([name, ...given]);
    if (this.broken.has(name)) throw new Error(`The app can't ${name}.`);
    if (name !== 'rewardVideo') return;
    const [eventId, callback] = given as [number, number];
    const isWatched = this.video === 'watched';
    queueMicrotask(() => this.say(eventId, isWatched ? 1 : 0, isWatched ? '' : this.video, callback));
  }
}
