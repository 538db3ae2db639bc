import { type Motion, THING } from '../rig';

/** Reads a story aloud and takes it to heart. */
// biome-ignore format: every track reads as one line
export const read: Motion = {
  ms: 7600, breath: [16, 0.8],
  parts: {
    storybook: { on: 'chest', at: [0, 12], pic: 'storybook', over: 'torso' },
    h1: { on: 'head', at: [66, -70], pic: 'heart', over: 'hat' },
    h2: { on: 'head', at: [-66, -64], pic: 'heart', over: 'hat' },
  },
  hold: { armL: 'storybook', armR: 'storybook' },
  things: {
    hands: { parts: { storybook: { at: [0, 10], pic: THING, size: 82 } }, keys: { armL: { x: -34 }, armR: { x: 34 } } },
  },
  keys: {
    body: { rot: [[0, -1], [1900, 1.4], [3800, -1], [5600, 0]], y: [[0, 0], [5000, 0], [5200, 5], [5420, -6, 'in'], [5620, 2], [5900, 0]], stretch: [[0, 1], [5000, 1], [5200, 0.95], [5420, 1.04], [5640, 0.97], [5900, 1]] },
    head: { turn: [[0, -0.5], [1300, 0.5], [1600, -0.5], [2900, 0.5], [3200, -0.4], [4500, 0.4], [5000, 0], [7200, -0.1]], nod: [[0, 0.7], [1600, 0.8], [3200, 0.9], [4700, 0.9], [5300, -0.4], [6700, -0.2], [7300, 0.7]], rot: [[0, 3], [1900, -2], [3800, 3], [5400, -5], [6800, -3]],
            mood: [[0, 'calm'], [500, 'laugh'], [900, 'calm'], [1900, 'laugh'], [2300, 'wonder'], [3400, 'laugh'], [3900, 'calm'], [5100, 'joy'], [7000, 'happy']] },
    storybook: { rot: [[0, 2], [1900, -2], [3800, 2], [5300, -3], [6800, 0]], y: [[0, 0], [1900, -2], [3800, 0], [5200, 3], [5420, -5], [5800, 0]] },
    armL: { over: 'storybook', x: -42, y: 6 },
    armR: { over: 'storybook', x: 42, y: 6 },
    h1: { y: [[5100, 0, 'even'], [7100, -44, 'hold']], x: [[5100, 0], [5800, 8], [6500, 2], [7100, 9]], scale: [[0, 0], [5100, 0, 'out'], [5500, 1.1], [7100, 0.9, 'hold'], [7120, 0]], alpha: [[0, 0], [5100, 1], [6400, 1], [7100, 0]] },
    h2: { y: [[5500, 0, 'even'], [7500, -40, 'hold']], x: [[5500, 0], [6200, -7], [6900, 0], [7500, -8]], scale: [[0, 0], [5500, 0, 'out'], [5900, 0.8], [7500, 0.7, 'hold'], [7520, 0]], alpha: [[0, 0], [5500, 1], [6800, 1], [7500, 0]] },
  },
};
