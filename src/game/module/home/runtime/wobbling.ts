import type { TimelineOptions } from '#engine';

/** Rocks a button's picture to and fro within 20 frames and lets it rest until the last one. */
export function wobbling(fps: number, degrees: number, rest: number, part = 'icon'): TimelineOptions {
  return {
    fps,
    loop: true,
    tracks: {
      [part]: {
        angle: [
          [0, 0],
          [5, degrees],
          [10, 0],
          [15, -degrees],
          [20, 0],
          [rest, 0],
        ],
      },
    },
  };
}
