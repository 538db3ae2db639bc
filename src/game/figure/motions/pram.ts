import { type Motion, THING } from '../rig';

/** The baby rides out in its pram. */
// biome-ignore format: every track reads as one line
export const pram: Motion = {
  ms: 4200, posture: 'sit', hide: ['legs', 'shadow'],
  parts: {
    hood: { on: 'root', at: [0, 0], pic: 'pramHood', over: 'shadow' },
    pram: { on: 'root', at: [0, 0], pic: 'pram', over: 'hat' },
  },
  things: {
    feet: { parts: { pram: { at: [0, 4], pic: THING, size: 250, stands: true }, hood: { pic: '' } } },
  },
  keys: {
    root: { y: [[0, 0], [260, -4], [520, 0], [1400, 0], [1660, -5], [1920, 0], [2800, 0], [3060, -4], [3320, 0]], rot: [[0, 0], [260, -1], [520, 0.6], [1400, 0], [1660, 1.2], [1920, 0], [2800, 0], [3060, -1], [3320, 0]] },
    body: { y: [[0, 0], [330, -20], [600, 0], [1400, 0], [1730, -28], [2000, 0], [2800, 0], [3130, -20], [3400, 0]] },
    head: { turn: [[0, -0.6], [1200, -0.7], [1700, 0.5], [3000, 0.7], [3600, -0.4]], rot: [[0, -4], [1700, 5], [3400, -4]], mood: [[0, 'laugh'], [1700, 'wonder'], [2600, 'joy'], [3700, 'laugh']] },
    armR: { swing: [[0, 60], [1700, 130], [2000, 104], [2300, 134], [2600, 104], [2900, 130], [3500, 60]] },
    armL: { swing: [[0, 50], [2100, 60]] },
  },
};
