import type { Box } from './Box';
import { type Cancel, clock } from './Clock';

export type TrackProperty =
  'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'alpha' | 'width' | 'height' | 'visible' | 'skin' | 'text';
type KeyValue = number | boolean | string;
/** Frame number and value. Numbers move evenly from key to key, everything else jumps. */
export type Key = readonly [frame: number, value: KeyValue];
export interface TimelineOptions {
  fps: number;
  loop?: boolean;
  /** Starts by itself when the layout is built. */
  auto?: boolean;
  /** Node path below the layout, then property, then keys. */
  tracks: Record<string, Partial<Record<TrackProperty, readonly Key[]>>>;
}

/** Moves controls of a layout by keys in frames at its own rate. */
export class Timeline {
  constructor(
    readonly root: Box,
    readonly options: TimelineOptions,
  ) {}

  get isPlaying(): boolean {
    return false;
  }

  play(_loop = this.options.loop ?? false): void {}

  stop(_frame?: number): void {}

  onEnd(_fn: () => void): Cancel {
    return () => clock;
  }
}
