import { timeline } from '#engine';

/** Turns a control round and round, as the rays behind a reward do. `seconds` is the time of one round. */
export const turning = (node: string, seconds: number, auto = true) =>
  timeline({
    fps: 1,
    loop: true,
    auto,
    tracks: {
      [node]: {
        angle: [
          [0, 0],
          [seconds, 360],
        ],
      },
    },
  });
