import { timeline } from '#engine';

/** Moves a control up and down a little, as the arrow does that waits for a tap. `y` is where it rests. */
export const bobbing = (node: string, y: number, auto = true) =>
  timeline({
    fps: 12,
    loop: true,
    auto,
    tracks: {
      [node]: {
        y: [
          [0, y],
          [5, y - 6],
          [10, y],
        ],
      },
    },
  });
