import { type Motion, THING } from '../rig';
import { times } from './rhythm';
import { strum } from './strum';

/** Bows long notes with his cheek on the violin, then the fast part that everybody knows. */
// biome-ignore format: every track reads as one line
export const fiddle: Motion = {
  ...strum,
  parts: { ...strum.parts, instrument: { on: 'chest', at: [46, -30], pic: THING, size: 112, over: 'torso' } },
  keys: {
    ...strum.keys,
    head: { rot: [[0, 10], [1900, 13], [3800, 9], [4300, 12], [7000, 10]], nod: [[0, 0.4], [3800, 0.6], [4300, 0.1], [7000, 0.3]], turn: [[0, 0.5], [3900, 0.3], [7000, 0.5]], mood: [[0, 'dream'], [3900, 'wonder'], [4300, 'joy'], [6000, 'laugh'], [7300, 'dream']] },
    instrument: { rot: [[0, 20], [1900, 24], [3800, 20], [4300, 16], [7000, 18]], y: [[0, 0], [3900, 0], [4300, -4], [7000, 0]] },
    armL: { over: 'instrument', x: [...times(2, 1920, [[0, -8], [900, -40], [1000, -40]]), ...times(7, 480, [[0, -14], [240, -32]], 4200)], y: [...times(2, 1920, [[0, 20], [900, 40], [1000, 40]]), ...times(7, 480, [[0, 22], [240, 36]], 4200)] },
    armR: { over: 'instrument', x: [[0, 40], [950, 36], [1900, 42], [2900, 35], [3900, 40], [5000, 36], [6000, 42]], y: [[0, -34], [950, -30], [1900, -36], [2900, -28], [3900, -34], [5000, -30], [6000, -36]] },
  },
};
