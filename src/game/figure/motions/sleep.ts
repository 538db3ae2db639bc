import type { Motion } from '../rig';

/** Seen from above in bed, breathing out bubbles and letters. */
// biome-ignore format: every track reads as one line
export const sleep: Motion = {
  ms: 9600, posture: 'lie', hide: ['legs', 'feet', 'torso', 'shadow', 'hat', 'bag'], breath: [12.5, 0], blink: false,
  parts: {
    bed: { on: 'root', at: [0, 0], pic: 'bed', over: 'shadow' },
    quilt: { on: 'root', at: [0, 0], pic: 'quilt', over: 'torso' },
    teddy: { on: 'root', at: [94, -126], pic: 'teddy', over: 'bed' },
    bubble: { on: 'head', at: [6, -26], pic: 'bubble', over: 'hat' },
    z1: { on: 'root', at: [72, -256], pic: 'zzz', over: 'hat' },
    z2: { on: 'root', at: [72, -256], pic: 'zzz', over: 'hat' }
  },
  hold: { armL: 'quilt', armR: 'quilt' },
  keys: {
    head: { rot: [[0, -7], [2400, -5.5], [4800, -7], [5300, 5], [7200, 6.5], [9000, 5], [9400, -6]], y: [[0, 0], [2400, -2], [4800, 0], [7200, -2]],
              mood: [[0, 'sleep'], [5000, 'dream'], [8800, 'sleep']] },
    quilt: { stretch: [[0, 1], [2400, 1.04], [4800, 1], [7200, 1.04]] },
    bubble: { scale: [[0, 0.1], [2300, 1.3], [4500, 0.35], [4800, 1.6, 'hold'], [4870, 0, 'hold'], [9500, 0]], rot: [[0, 96], [2300, 108], [4800, 98]] },
    armL: { over: 'torso', x: [[0, -74], [5000, -74], [5500, -58], [9000, -64]], y: [[0, -131], [5000, -131], [5500, -134], [9000, -132]] },
    armR: { over: 'torso', x: [[0, 56], [5000, 56], [5500, 66], [9000, 60]], y: [[0, -133], [9000, -131]] },
    teddy: { rot: [[0, 12], [2400, 14], [4800, 12], [5350, 20], [7200, 18], [9400, 12]], y: [[0, 0], [2400, -4], [4800, 0], [7200, -4]] },
    z1: { x: [[0, 0], [1600, 12], [3000, 6], [4800, 26, 'hold']], y: [[0, 0, 'even'], [4800, -56, 'hold']], scale: [[0, 0.4], [4800, 1.1, 'hold']], alpha: [[0, 0], [600, 1], [3400, 1], [4800, 0, 'hold']], rot: [[0, -12], [2400, 12], [4800, -8]] },
    z2: { x: [[4800, 0], [6400, 12], [7800, 6], [9599, 26, 'hold']], y: [[4800, 0, 'even'], [9599, -56, 'hold']], scale: [[4800, 0.4], [9599, 1.1, 'hold']], alpha: [[0, 0], [4800, 0], [5400, 1], [8200, 1], [9599, 0]], rot: [[4800, -12], [7200, 12], [9599, -8]] }
  }
};
