type Listener = (event?: unknown) => void;
type Request = { success?: Listener; fail?: Listener } | Listener | undefined;

/** What becomes of a video: it is seen to its end, left early, not to be had, or runs until the test ends it. */
export type VideoEnd = 'watched' | 'left' | 'missing' | 'long';

const LATE_MS = 50;

/**
 * The page's side of a host that isn't there: it has the named functions, notes what they are called with and answers
 * like a host, later.
 */
export class FakeHost {
  /** What the game sees. */
  readonly api: Record<string, unknown> = {};
  readonly calls: { name: string; request: unknown }[] = [];
  /** Questions that the player or the host says no to. */
  readonly refused = new Set<string>();
  private readonly refusedOnce = new Set<string>();
  /** Some hosts fetch an advertisement as soon as it is made. */
  loadsAdsItself = false;
  /** Takes its time for every answer, and gives it twice. */
  isCareless = false;
  video: VideoEnd = 'long';
  /** What hosts do that don't keep to the rules: they make no advertisement but an error, or answer with nothing. */
  trouble?: 'throws' | 'says nothing';
  /** The advertisements that the game has made, by the name of the function that made them. */
  readonly ads: Record<string, ReturnType<FakeHost['newAd']>[]> = {};
  private readonly listeners: Record<string, Listener[]> = {};

  constructor(
    functions: readonly string[],
    /** By function: the answer itself, or what makes it. */
    readonly answers: Record<string, unknown> = {},
  ) {
    for (const name of functions) this.api[name] = (request: Request) => this.call(name, request);
  }

  /** What one function was last called with. */
  last<Called = Record<string, unknown>>(name: string): Called | undefined {
    return this.calls.findLast((call) => call.name === name)?.request as Called | undefined;
  }

  count(name: string): number {
    return this.calls.filter((call) => call.name === name).length;
  }

  /** Something happens on the host, such as "onShow". */
  happens(name: string, event?: unknown): void {
    for (const listener of this.listeners[name] ?? []) listener(event);
  }

  listen(name: string, listener: Listener): void {
    this.listeners[name] = [...(this.listeners[name] ?? []), listener];
  }

  refuseOnce(name: string): void {
    this.refusedOnce.add(name);
  }

  /** Says something as this host does: never at once. */
  answerLater(say: () => void): void {
    setTimeout(say, this.isCareless ? LATE_MS : 0);
    if (this.isCareless) setTimeout(say, 2 * LATE_MS);
  }

  get isVideoPlaying(): boolean {
    return this.runningVideo !== undefined;
  }

  private get runningVideo() {
    return this.ads.createRewardedVideoAd?.find(({ state }) => state === 'shown');
  }

  /** The player has seen the running video to its end. */
  endVideo(): void {
    const video = this.runningVideo;
    this.answerLater(() => video?.happens('close', { isEnded: true }));
  }

  private call(name: string, request: Request): unknown {
    this.calls.push({ name, request });
    if (/^create.*(Ad|Box|Banner)$/.test(name)) return this.newAd(name);
    if (typeof request === 'function' && name.startsWith('on')) {
      this.listen(name, request);
      return undefined;
    }
    if (typeof request === 'function' && name.startsWith('off')) {
      const event = name.replace('off', 'on');
      this.listeners[event] = (this.listeners[event] ?? []).filter((listener) => listener !== request);
      return undefined;
    }
    if (typeof request === 'object') {
      const isRefused = this.refused.has(name) || this.refusedOnce.delete(name);
      const answer = isRefused ? {} : (this.answer(name) ?? {});
      this.answerLater(() => (isRefused ? request.fail : request.success)?.(answer));
      return undefined;
    }
    return this.answer(name);
  }

  private answer(name: string): unknown {
    const answer = this.answers[name];
    return typeof answer === 'function' ? answer() : answer;
  }

  /** An advertisement, which loads unless its function is refused. */
  private newAd(name: string) {
    if (this.trouble === 'throws') throw new Error('no ad');
    const listeners: Record<string, Listener> = {};
    const listenTo = (event: string) => (listener: Listener) => {
      listeners[event] = listener;
    };
    const isVideo = name === 'createRewardedVideoAd';
    const isMissing = () => this.refused.has(name) || this.video === 'missing';
    const ad = {
      state: 'new',
      style: {} as Record<string, number>,
      onLoad: listenTo('load'),
      onError: listenTo('error'),
      onClose: listenTo('close'),
      onResize: listenTo('resize'),
      load: async () => {
        if (this.isCareless) await new Promise<void>((done) => this.answerLater(done));
        const event = isMissing() ? 'error' : 'load';
        for (let times = this.isCareless ? 2 : 1; times > 0; times--) listeners[event]?.(this.answer(name));
        if (event === 'error') throw new Error('no ad');
      },
      show: async () => {
        if (isVideo && (isMissing() || ad.state === 'shown')) {
          listeners.error?.(undefined);
          throw new Error('no ad');
        }
        ad.state = 'shown';
        const isEnded = this.video === 'watched';
        if (isVideo && this.video !== 'long') this.answerLater(() => ad.happens('close', { isEnded }));
      },
      hide: () => {
        ad.state = 'hidden';
      },
      destroy: () => {
        ad.state = 'destroyed';
      },
      /** Lets something happen to it: "close" with its result, or "resize" with the new size. */
      happens: (event: string, detail?: unknown) => {
        if (event === 'close' && ad.state === 'shown') ad.state = 'closed';
        listeners[event]?.(detail);
      },
    };
    this.ads[name] = [...(this.ads[name] ?? []), ad];
    const { load } = ad;
    if (this.loadsAdsItself) setTimeout(() => load().catch(() => {}));
    if (this.trouble === 'says nothing') ad.load = () => void load().catch(() => {}) as never;
    return ad;
  }
}
