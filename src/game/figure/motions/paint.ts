import { type Motion, THING } from '../rig';

/** Dabs at a picture, leans back to look at it, and likes it. */
// biome-ignore format: every track reads as one line
export const paint: Motion = {
  ms: 7200, breath: [16, 0.8],
  parts: {
    easel: { on: 'root', at: [110, 2], pic: 'easel', over: 'shadow' },
    canvas: { on: 'chest', at: [84, -10] },
    brush: { on: 'armR', at: [2, -4], pic: 'brush', over: 'armR', level: 1 },
  },
  hold: { armR: 'canvas' },
  things: {
    hand: { parts: { brush: { at: [0, -10], pic: THING, size: 48 } } },
    floor: { parts: { easel: { at: [112, 4], pic: THING, size: 200, stands: true } } },
  },
  keys: {
    root: { x: -36 },
    body: { rot: [[0, 2], [3600, 3], [4300, -4], [5600, -3], [6200, 2]], x: [[0, 2], [3800, 3], [4400, -5], [5600, -4], [6300, 2]] },
    head: { turn: [[0, 0.9], [3700, 1], [4400, 0.7], [5100, 0.1], [5700, 0.1], [6200, 0.9]], rot: [[0, 5], [1800, 2], [3600, 6], [4400, -7], [5600, -5], [6300, 4]], nod: [[0, 0.3], [1800, 0], [3600, 0.4], [4400, -0.3], [6200, 0.2]], mood: [[0, 'calm'], [2400, 'wonder'], [3400, 'calm'], [4600, 'joy'], [6000, 'happy'], [6900, 'calm']] },
    armR: { over: 'torso', x: [[0, -14], [400, 6], [800, -10], [1200, 10], [1700, -16], [2100, 4], [2500, -12], [2900, 8], [3400, -8], [4300, -34], [5700, -34], [6400, -14]], y: [[0, -14], [400, -18], [800, -4], [1200, -8], [1700, 8], [2100, 4], [2500, 14], [2900, 10], [3400, -2], [4300, 16], [5700, 14], [6400, -14]] },
    armL: { swing: [[0, 14], [4300, 26], [5700, 22], [6400, 14]], reach: 0.9 },
    brush: { rot: [[0, 16], [400, -6], [800, 14], [1200, -8], [1700, 16], [2500, -6], [3400, 12], [4400, 40], [5700, 36], [6400, 16]] },
  },
};
