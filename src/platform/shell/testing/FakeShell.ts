import type { VideoEnd } from '../../miniGame/testing/FakeHost';

type Call = [name: string, ...given: unknown[]];

/** The Android app around a page that has none: notes what it is called with and answers like an app, later. */
export class FakeShell {
  readonly calls: Call[] = [];
  video: VideoEnd = 'watched';
  /** Gives every answer twice. */
  isCareless = false;
  /** Functions that throw. */
  readonly broken = new Set<string>();
  /** What some functions do. */
  readonly answers: Record<string, (...given: never[]) => void> = {};
  /** Who is to hear of the end of the running video. */
  private listener?: readonly unknown[];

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
    const text = JSON.stringify({ eventId, cbId, code, ext });
    for (let times = this.isCareless ? 2 : 1; times > 0; times--) page.nativeCallJS(text);
  }

  get isVideoPlaying(): boolean {
    return this.listener !== undefined;
  }

  /** The player has seen the running video to its end. */
  endVideo(): void {
    this.tellVideo('watched');
  }

  private tellVideo(end: VideoEnd): void {
    const [eventId, callback] = this.listener as [number, number];
    this.listener = undefined;
    if (end === 'watched') this.say(eventId, 1, '', callback);
    else this.say(eventId, 0, end === 'missing' ? 'loadFail' : '', callback);
  }

  private call(name: string, given: unknown[]): void {
    this.calls.push([name, ...given]);
    if (this.broken.has(name)) throw new Error(`The app can't ${name}.`);
    this.answers[name]?.(...(given as never[]));
    if (name !== 'rewardVideo') return;
    this.listener = given;
    const end = this.video;
    if (end !== 'long') queueMicrotask(() => this.tellVideo(end));
  }
}
