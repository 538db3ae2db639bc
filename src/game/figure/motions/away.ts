import type { Motion } from '../rig';

/** He is out: his slippers wait beside a note, whose edge the draught lifts now and then. */
// biome-ignore format: every track reads as one line
export const away: Motion = {
  ms: 9000,
  hide: ['hairBack', 'bag', 'arms', 'legs', 'feet', 'torso', 'skull', 'cheeks', 'nose', 'mouth', 'eyes', 'brows', 'hair', 'hat'],
  parts: {
    slipperL: { on: 'root', at: [-64, -16], pic: 'slipper', over: 'shadow' },
    slipperR: { on: 'root', at: [-14, -12], pic: 'slipper', over: 'shadow' },
    message: { on: 'root', at: [62, -2], pic: 'message', over: 'shadow' },
  },
  keys: {
    slipperL: { rot: 9 },
    slipperR: { rot: -4 },
    message: { rot: [[0, 0], [5200, 0], [5500, 5], [5900, -2], [6300, 3], [6800, 0]], stretch: [[0, 1], [5200, 1], [5500, 1.04], [6000, 0.98], [6600, 1]] },
  },
};
