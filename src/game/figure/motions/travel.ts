import { type Motion, THING } from '../rig';

/** Walks on the spot like a grown-up, something heavy in his hand. */
// biome-ignore format: every track reads as one line
export const travel: Motion = {
  ms: 1120,
  parts: { carried: { on: 'armR', at: [2, 24], pic: THING, size: 64, over: 'armR', loose: { rot: 0.3 }, level: 1 } },
  things: { hand: {} },
  keys: {
    body: { y: [[0, 2], [280, -5], [560, 2], [840, -5]], x: [[0, -2], [560, 2]], rot: [[0, -2.5], [560, 0.5]], stretch: [[0, 0.99], [280, 1.01], [560, 0.99], [840, 1.01]] },
    head: { rot: [[60, 2], [620, -2]], turn: [[0, 0.2], [560, 0.4]], mood: 'laugh' },
    legL: { y: [[0, 0], [280, -15], [560, 0]] },
    legR: { y: [[0, 0], [560, 0], [840, -15]] },
    shoeL: { rot: [[0, 0], [210, 12], [420, -10], [560, 0]] },
    shoeR: { rot: [[560, 0], [770, 12], [980, -10], [1119, 0]] },
    armL: { swing: [[0, 24], [560, 4]], reach: [[0, 0.98], [560, 0.86]] },
    armR: { over: 'torso', swing: [[0, 14], [560, 18]], reach: 1 },
  },
};
