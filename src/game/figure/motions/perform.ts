import { type Motion, THING } from '../rig';
import { atDesk, chairAndDesk } from './atDesk';
import { times } from './rhythm';

/** Both hands dance on an instrument; he listens after the last note and gives himself a bow. */
// biome-ignore format: every track reads as one line
export const perform: Motion = {
  ...atDesk, ms: 7680, lag: 0.6, breath: [16, 0.8],
  parts: {
    ...chairAndDesk,
    instrument: { on: 'desk', at: [0, -2], pic: THING, size: 118, over: 'desk' },
    n1: { on: 'head', at: [-80, -56], pic: 'note', over: 'hat' },
    n2: { on: 'head', at: [82, -66], pic: 'note', over: 'hat' },
  },
  hold: { armL: 'instrument', armR: 'instrument' },
  things: { table: {}, hands: { parts: { instrument: { size: 190, at: [0, -8] } } } },
  keys: {
    body: { rot: [...times(5, 960, [[0, -3], [480, 3]]), [4900, 0], [7300, -2]], stretch: [[0, 1], [4700, 0.96], [5100, 1.05], [6200, 1.03], [6900, 0.97]] },
    torso: { pic: 'sit' },
    head: { rot: [...times(5, 960, [[0, 6], [480, -6]]), [4900, 0], [5800, -6], [7200, 4]], nod: [...times(10, 480, [[0, 0.5], [240, 0.8]]), [4900, 0.4], [5300, -0.8], [6100, -0.6], [6600, 0.9], [7100, 0.4]], turn: [[0, -0.4], [1400, 0.4], [2800, -0.4], [4200, 0.3], [5400, 0]], mood: [[0, 'happy'], [1300, 'dream'], [3100, 'laugh'], [4900, 'dream'], [6700, 'joy'], [7400, 'happy']] },
    instrument: { y: [...times(20, 240, [[0, 0], [60, 2], [140, 0]]), [4800, 0]] },
    armL: { over: 'instrument', x: [...times(2, 1920, [[0, -40], [480, -22], [960, -42], [1440, -14]]), [4000, -36]], y: [...times(10, 480, [[0, -6], [120, -30], [240, -6]]), [4900, -50], [5400, -44], [6400, -10], [7300, -6]] },
    armR: { over: 'instrument', x: [...times(2, 1920, [[0, 18], [480, 40], [960, 20], [1440, 42]]), [4000, 36]], y: [...times(10, 480, [[0, -30], [120, -6], [360, -6]]), [4900, -54], [5400, -46], [6400, -10], [7300, -20]] },
    n1: { y: [[0, 0, 'even'], [3500, -62, 'hold']], x: [[0, 0], [1200, -12], [2400, 2], [3500, -10]], scale: [[0, 0.3], [500, 1.1], [3500, 1, 'hold']], alpha: [[0, 0], [400, 1], [2600, 1], [3500, 0]], rot: [[0, -12], [1700, 12], [3500, -8]] },
    n2: { y: [[2600, 0, 'even'], [6200, -66, 'hold']], x: [[2600, 0], [3700, 12], [4900, -2], [6200, 10]], scale: [[0, 0], [2600, 0.3], [3100, 1.3], [6200, 1.1, 'hold']], alpha: [[0, 0], [2600, 0], [2900, 1], [5200, 1], [6200, 0]], rot: [[2600, 10], [4400, -12], [6200, 8]] },
  },
};
