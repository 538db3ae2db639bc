import { type Motion, THING } from '../rig';
import { times } from './rhythm';

/** Rows with all he has, has to breathe, and looks how far he has come: he is still here. */
// biome-ignore format: every track reads as one line
export const row: Motion = {
  ms: 7200, posture: 'floor', lag: 0.5, breath: [28, 1.4],
  parts: {
    boat: { on: 'root', at: [0, 14], pic: THING, size: 170, over: 'hat', stands: true },
    bar: { on: 'chest', at: [0, 24] },
    drop: { on: 'head', at: [64, -92], pic: 'drop', over: 'hat' },
  },
  hold: { armL: 'bar', armR: 'bar' },
  things: { floor: {} },
  keys: {
    body: { lean: [...times(4, 1200, [[0, 0.3], [500, 0], [700, 0]]), [4900, 0.1], [6800, 0.1]], stretch: [...times(4, 1200, [[0, 0.96], [500, 1.05], [700, 1.04]]), [4900, 0.95], ...times(3, 460, [[0, 0.95], [230, 1]], 5000), [6700, 1]] },
    head: { nod: [...times(4, 1200, [[0, 0.7], [500, -0.4], [700, -0.3]]), [4900, 0.8], [5900, 0.6], [6300, 0]], turn: [[0, 0], [5600, 0], [6000, -0.8], [6500, 0.8], [7000, 0]], mood: [[0, 'cross'], [2500, 'huff'], [3700, 'cross'], [4800, 'sleep'], [5800, 'wonder'], [6500, 'laugh'], [7100, 'cross']] },
    legs: { x: 16, y: 8 },
    feet: { rot: 20 },
    bar: { y: [...times(4, 1200, [[0, 26], [500, -6], [700, -6]]), [4900, 16]], scale: 1 },
    armL: { over: 'torso', x: -24, y: 0 },
    armR: { over: 'torso', x: 24, y: 0 },
    drop: { y: [[0, 0], [4800, 0], [5900, 34]], scale: [[0, 0], [4750, 0], [5000, 1.1], [5800, 1], [5900, 0]] },
  },
};
