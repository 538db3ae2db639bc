import type { Box } from './Box';
import { type Cancel, clock } from './Clock';
import { engineHooks, guard } from './engineHooks';
import { nodeAt } from './nodePath';

type TrackProperty =
  'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'alpha' | 'width' | 'height' | 'visible' | 'skin' | 'text';
type KeyValue = number | boolean | string;
/** Frame and value. Numbers move evenly from key to key, everything else jumps. */
export type Key = readonly [frame: number, value: KeyValue];

export interface TimelineOptions {
  fps: number;
  loop?: boolean;
  /** Starts by itself when the layout is built. */
  auto?: boolean;
  /** Path of a control below the layout, then property, then keys. */
  tracks: Record<string, Partial<Record<TrackProperty, readonly Key[]>>>;
}

interface Track {
  node: Record<string, KeyValue>;
  property: string;
  keys: readonly Key[];
}

/** Moves controls of a layout by keys in frames at its own rate. */
export class Timeline {
  readonly #root: Box;
  readonly #options: TimelineOptions;
  readonly #lastFrame: number;
  readonly #listeners = new Set<() => void>();
  #tracks: Track[] | undefined;
  #startTime = 0;
  #loops = false;
  #cancel: Cancel | undefined;

  constructor(root: Box, options: TimelineOptions) {
    this.#root = root;
    this.#options = options;
    const keys = Object.values(options.tracks).flatMap((track) => Object.values(track).flat());
    this.#lastFrame = Math.max(0, ...keys.map(([frame]) => frame));
    if (options.auto) this.play();
  }

  get isPlaying(): boolean {
    return this.#cancel !== undefined;
  }

  /** Starts from the first frame. */
  play(loop = this.#options.loop ?? false): void {
    this.#cancel?.();
    this.#loops = loop;
    this.#startTime = clock.now;
    this.#cancel = clock.everyFrame(() => this.#step());
    this.#show(0);
  }

  /** Stands still, where a frame is given on that one. */
  stop(frame?: number): void {
    this.#cancel?.();
    this.#cancel = undefined;
    if (frame !== undefined) this.#show(frame);
  }

  /** Hears each end: of a single play, and of each round of a loop. */
  onEnd(fn: () => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  #step(): void {
    if (this.#root.destroyed) {
      this.stop();
      return;
    }
    const frame = ((clock.now - this.#startTime) / 1000) * this.#options.fps;
    if (frame < this.#lastFrame) {
      this.#show(frame);
      return;
    }
    this.#show(this.#lastFrame);
    if (this.#loops) this.#startTime = clock.now;
    else this.stop();
    for (const fn of [...this.#listeners]) guard(fn);
  }

  #show(frame: number): void {
    this.#tracks ??= this.#findTracks();
    for (const { node, property, keys } of this.#tracks) {
      const value = valueAt(keys, frame);
      if (node[property] !== value) node[property] = value;
    }
  }

  #findTracks(): Track[] {
    return Object.entries(this.#options.tracks).flatMap(([path, properties]) => {
      const node = nodeAt(path, this.#root) as unknown as Track['node'];
      return Object.entries(properties).map(([property, keys]) => ({
        node,
        property,
        keys: property === 'text' ? keys.map(inOwnLanguage) : keys,
      }));
    });
  }
}

const inOwnLanguage = ([frame, written]: Key): Key => [frame, engineHooks.text(String(written))];

function valueAt(keys: readonly Key[], frame: number): KeyValue {
  let [fromFrame, from] = keys[0];
  for (const [toFrame, to] of keys) {
    if (toFrame > frame) {
      if (typeof from !== 'number' || typeof to !== 'number' || frame <= fromFrame) return from;
      return from + ((to - from) * (frame - fromFrame)) / (toFrame - fromFrame);
    }
    [fromFrame, from] = [toFrame, to];
  }
  return from;
}
