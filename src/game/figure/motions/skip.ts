import { type Key, type Motion, THING } from '../rig';
import { times } from './rhythm';

const ROUND = 560;
/** How far the rope hangs down from his hands, or stands up, at moments of a round; it keeps its width. */
const heights: readonly (readonly [ms: number, height: number])[] = [
  [0, 0.74],
  [70, 0.6],
  [130, 0.1],
  [200, 1],
  [290, 1.45],
  [380, 1],
  [450, 0.1],
  [510, 0.6],
];
const rope = (share: number): Key<number>[] => heights.map(([ms, height]) => [ms, height ** share]);

/** Skips, a little faster than he can count, and is surprised himself. */
// biome-ignore format: every track reads as one line
export const skip: Motion = {
  ms: 11 * ROUND, lag: 0.4, breath: [26, 1],
  parts: {
    bar: { on: 'chest', at: [0, 34] },
    rope: { on: 'bar', at: [0, 0], pic: THING, size: 190, over: 'hat' },
  },
  hold: { armL: 'bar', armR: 'bar' },
  things: { hands: {} },
  keys: {
    body: { y: times(11, ROUND, [[0, -24], [140, 2], [220, 10], [400, 8], [490, -8]]), stretch: times(11, ROUND, [[0, 1.03], [200, 0.94], [400, 0.97], [470, 1.05]]) },
    legs: { y: times(11, ROUND, [[0, -26], [130, 0], [430, 0]]) },
    feet: { rot: times(11, ROUND, [[0, -12], [130, 0], [430, 0]]) },
    head: { nod: times(11, ROUND, [[0, -0.2], [220, 0.4]]), rot: times(5, 2 * ROUND, [[0, -3], [ROUND, 3]]), mood: [[0, 'happy'], [2200, 'calm'], [3900, 'wonder'], [4900, 'joy'], [6300, 'happy']] },
    armL: { over: 'torso', x: -84, y: times(11, ROUND, [[0, 4], [280, -8]]) },
    armR: { over: 'torso', x: 84, y: times(11, ROUND, [[0, 4], [280, -8]]) },
    rope: { rot: times(11, ROUND, [[0, 0, 'hold'], [130, 180, 'hold'], [450, 0, 'hold']]), scale: times(11, ROUND, rope(1 / 3)), stretch: times(11, ROUND, rope(2 / 3)), over: times(11, ROUND, [[0, 'shadow'], [290, 'hat']]) },
  },
};
