/**
 * Outlines in shares of the head's half width and half height, counted from its centre. Numbers written "a,b" are
 * points; `scaled` makes pixels of them.
 */
export function scaled(outline: string, width: number, height: number): string {
  return outline.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, x, y) => `${(x * width).toFixed(1)},${(y * height).toFixed(1)}`);
}

export const headOutline =
  'M-1,0.14 C-1.03,-0.62 -0.58,-1 0,-1 C0.58,-1 1.03,-0.62 1,0.14 C0.98,0.68 0.5,1 0,1 C-0.5,1 -0.98,0.68 -1,0.14Z';

/** Front hair begins and ends at the temples and goes over the top; haircuts differ in the lower edge. */
const fronts = {
  tuft: 'M-0.3,-0.86 C-0.5,-1.1 -0.3,-1.36 0.02,-1.32 C0.2,-1.3 0.24,-1.12 0.1,-1.06 C0.3,-1.1 0.46,-0.98 0.4,-0.84 C0.2,-0.72 -0.1,-0.72 -0.3,-0.86Z',
  boy: 'M-1.07,0.1 C-1.2,-0.8 -0.62,-1.25 0.04,-1.22 C0.72,-1.2 1.2,-0.75 1.07,0.1 C0.98,0.06 0.92,-0.08 0.9,-0.28 C0.7,-0.28 0.52,-0.4 0.42,-0.56 C0.3,-0.32 0,-0.22 -0.28,-0.28 C-0.2,-0.36 -0.14,-0.44 -0.12,-0.54 C-0.36,-0.32 -0.64,-0.22 -0.89,-0.26 C-0.92,-0.08 -0.98,0.06 -1.07,0.1Z',
  spike:
    'M-1.07,0.1 C-1.22,-0.7 -0.8,-1.1 -0.44,-1.16 C-0.3,-1.3 -0.02,-1.34 0.2,-1.28 C0.86,-1.2 1.22,-0.72 1.07,0.1 C0.98,0.06 0.92,-0.1 0.9,-0.3 C0.78,-0.3 0.66,-0.38 0.6,-0.5 C0.5,-0.34 0.34,-0.28 0.2,-0.3 C0.24,-0.38 0.24,-0.46 0.22,-0.54 C0.06,-0.34 -0.2,-0.26 -0.42,-0.3 C-0.36,-0.38 -0.34,-0.44 -0.34,-0.52 C-0.5,-0.36 -0.7,-0.26 -0.89,-0.28 C-0.92,-0.1 -0.98,0.06 -1.07,0.1Z',
  neat: 'M-1.06,0.08 C-1.2,-0.74 -0.86,-1.14 -0.4,-1.2 C0.1,-1.4 0.72,-1.3 0.94,-0.92 C1.12,-0.66 1.12,-0.2 1.06,0.08 C0.98,0.04 0.92,-0.12 0.9,-0.34 C0.62,-0.38 0.4,-0.52 0.26,-0.7 C-0.02,-0.5 -0.5,-0.42 -0.88,-0.44 C-0.92,-0.14 -0.97,0.02 -1.06,0.08Z',
  old: 'M-1.05,0.1 C-1.16,-0.5 -0.98,-0.92 -0.66,-1.08 C-0.2,-1.26 0.34,-1.24 0.66,-1.08 C0.98,-0.92 1.16,-0.5 1.05,0.1 C0.97,0.06 0.92,-0.14 0.9,-0.38 C0.72,-0.66 0.3,-0.78 0,-0.78 C-0.3,-0.78 -0.72,-0.66 -0.9,-0.38 C-0.92,-0.14 -0.97,0.06 -1.05,0.1Z',
  sweep:
    'M-1.09,0.36 C-1.24,-0.78 -0.66,-1.22 0,-1.22 C0.66,-1.22 1.24,-0.78 1.09,0.36 C0.99,0.28 0.92,0.06 0.88,-0.16 C0.5,-0.16 0.0,-0.34 -0.36,-0.76 C-0.46,-0.46 -0.66,-0.26 -0.86,-0.16 C-0.92,0.06 -0.99,0.28 -1.09,0.36Z',
  bob: 'M-1.09,0.3 C-1.24,-0.75 -0.66,-1.2 0,-1.2 C0.66,-1.2 1.24,-0.75 1.09,0.3 C0.98,0.26 0.9,0.08 0.87,-0.14 C0.62,-0.12 0.34,-0.24 0.2,-0.46 C0,-0.2 -0.48,-0.06 -0.86,-0.12 C-0.9,0.08 -0.98,0.26 -1.09,0.3Z',
  fringe:
    'M-1.09,0.3 C-1.24,-0.75 -0.66,-1.2 0,-1.2 C0.66,-1.2 1.24,-0.75 1.09,0.3 C0.98,0.26 0.9,0.1 0.87,-0.1 C0.72,-0.04 0.56,-0.06 0.46,-0.14 C0.3,-0.04 0.06,-0.06 -0.06,-0.14 C-0.2,-0.04 -0.42,-0.05 -0.54,-0.13 C-0.64,-0.06 -0.76,-0.05 -0.87,-0.1 C-0.9,0.1 -0.98,0.26 -1.09,0.3Z',
  parted:
    'M-1.08,0.28 C-1.22,-0.78 -0.66,-1.2 0,-1.2 C0.66,-1.2 1.22,-0.78 1.08,0.28 C0.96,0.2 0.9,0 0.84,-0.2 C0.56,-0.3 0.16,-0.5 -0.1,-0.78 C-0.3,-0.5 -0.6,-0.28 -0.84,-0.18 C-0.9,0 -0.96,0.2 -1.08,0.28Z',
} as const;

const backs = {
  short:
    'M-1.06,0 C-1.16,-0.8 -0.6,-1.18 0,-1.18 C0.6,-1.18 1.16,-0.8 1.06,0 C1.04,0.4 0.9,0.6 0.7,0.62 L-0.7,0.62 C-0.9,0.6 -1.04,0.4 -1.06,0Z',
  bob: 'M-1.1,0 C-1.2,-0.8 -0.6,-1.18 0,-1.18 C0.6,-1.18 1.2,-0.8 1.1,0 C1.2,0.5 1.16,0.86 0.94,0.98 C0.6,1.08 -0.6,1.08 -0.94,0.98 C-1.16,0.86 -1.2,0.5 -1.1,0Z',
  shoulders:
    'M-1.08,0 C-1.2,-0.8 -0.6,-1.2 0,-1.2 C0.6,-1.2 1.2,-0.8 1.08,0 C1.2,0.5 1.3,0.98 1.12,1.3 C0.96,1.5 0.7,1.42 0.6,1.3 L-0.6,1.3 C-0.7,1.42 -0.96,1.5 -1.12,1.3 C-1.3,0.98 -1.2,0.5 -1.08,0Z',
  long: 'M-1.1,0 C-1.2,-0.8 -0.6,-1.18 0,-1.18 C0.6,-1.18 1.2,-0.8 1.1,0 C1.22,0.7 1.26,1.4 1.02,1.86 C0.7,2.02 -0.7,2.02 -1.02,1.86 C-1.26,1.4 -1.22,0.7 -1.1,0Z',
} as const;

export interface Haircut {
  front: string;
  back?: string;
  /** Buns, pigtails and ponytails lie behind the head, their bands too. */
  extra?: 'bun' | 'buns' | 'pigtails' | 'ponytail';
}

export const haircuts = {
  baby: { front: fronts.tuft },
  boy: { front: fronts.boy, back: backs.short },
  spike: { front: fronts.spike, back: backs.short },
  neat: { front: fronts.neat, back: backs.short },
  old: { front: fronts.old, back: backs.short },
  swept: { front: fronts.sweep, back: backs.shoulders },
  sweptLong: { front: fronts.sweep, back: backs.long },
  parted: { front: fronts.parted, back: backs.short },
  partedLong: { front: fronts.parted, back: backs.long },
  bob: { front: fronts.bob, back: backs.bob },
  fringe: { front: fronts.fringe, back: backs.bob },
  fringeLong: { front: fronts.fringe, back: backs.long },
  bun: { front: fronts.sweep, back: backs.short, extra: 'bun' },
  buns: { front: fronts.fringe, back: backs.short, extra: 'buns' },
  pigtails: { front: fronts.bob, back: backs.short, extra: 'pigtails' },
  ponytail: { front: fronts.parted, back: backs.short, extra: 'ponytail' },
} as const satisfies Record<string, Haircut>;

export type HaircutName = keyof typeof haircuts;
