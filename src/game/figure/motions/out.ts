import { type Motion, THING } from '../rig';

/** Walks on the spot, something nice in his hand. */
// biome-ignore format: every track reads as one line
export const out: Motion = {
  ms: 960,
  parts: { carried: { on: 'armR', at: [0, 10], pic: THING, size: 60, over: 'armR', loose: { rot: 0.5 }, level: 1 } },
  things: { hand: {} },
  keys: {
    body: { y: [[0, 2], [240, -5], [480, 2], [720, -5]], x: [[0, -2], [480, 2]], rot: [[0, -2.5], [480, 2.5]], stretch: [[0, 0.98], [240, 1.02], [480, 0.98], [720, 1.02]] },
    head: { rot: [[60, 3], [540, -3]], turn: [[0, 0.2], [480, 0.5]], mood: 'laugh' },
    legL: { y: [[0, 0], [240, -15], [480, 0]], rot: [[0, 0], [180, 12], [360, -12], [480, 0]] },
    legR: { y: [[0, 0], [480, 0], [720, -15]], rot: [[480, 0], [660, 12], [840, -12], [959, 0]] },
    armL: { swing: [[0, 20], [480, 6]], reach: [[0, 0.98], [480, 0.82]] },
    armR: { over: 'torso', swing: [[0, 64], [480, 58]], reach: 0.72 }
  }
};
