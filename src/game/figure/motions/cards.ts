import { type Motion, THING } from '../rig';

/** The baby studies a picture card, turns it a little, and knows it. */
// biome-ignore format: every track reads as one line
export const cards: Motion = {
  ms: 6800, breath: [16, 0.8],
  parts: { card: { on: 'chest', at: [0, 6], pic: 'card', over: 'hat' } },
  hold: { armL: 'card', armR: 'card' },
  things: {
    hands: { parts: { card: { pic: THING, size: 92 } } },
  },
  keys: {
    body: { rot: [[0, 0], [2000, 2], [3900, -1], [4700, 0]], y: [[0, 0], [4500, 0], [4700, 8], [4900, -16, 'in'], [5100, 0], [5300, -10, 'in'], [5500, 0]] },
    head: { rot: [[0, 2], [1500, 9], [3000, -8], [4300, 0], [4900, -4], [5500, 3]], nod: [[0, 0.8], [3800, 0.9], [4400, 0.4], [4900, -0.5], [6200, 0], [6700, 0.8]], turn: [[0, 0], [1500, 0.3], [3000, -0.3], [4400, 0]], mood: [[0, 'calm'], [1200, 'wonder'], [4500, 'joy'], [6100, 'laugh'], [6600, 'calm']] },
    card: { rot: [[0, 0], [1500, 7], [3000, -7], [4300, 0], [4900, 4], [5500, -3]], y: [[0, 0], [4600, 4], [4900, -12], [5600, 0]] },
    armL: { over: 'card', x: -36, y: 14 },
    armR: { over: 'card', x: 36, y: 14 },
    legs: { rot: [[0, 0], [1200, 5], [2400, 0], [4600, 0], [4900, 12], [5200, 0], [5400, 8], [5700, 0]] },
  },
};
