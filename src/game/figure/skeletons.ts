import { faceMap, moods } from '#art/figure/expressions';
import { bones, type Stage } from '#art/figure/proportions';
import type { Part, Rig } from './rig';

type Parts = Record<string, Part>;

const round = (value: number) => Math.round(value * 10) / 10;

/** The left and the right one of a part: "armL" and "armR". */
function pair(name: string, part: (side: -1 | 1) => Part): Parts {
  return { [`${name}L`]: { ...part(-1), side: -1 }, [`${name}R`]: { ...part(1), side: 1 } };
}

const groups = (...names: [group: string, part: string][]) =>
  Object.fromEntries(names.map(([group, part]) => [group, [`${part}L`, `${part}R`]]));

/** How deep he sits behind a desk, so that his arms reach it. */
const seatOf = (stage: Stage) => ({ 1: -80, 2: -96, 3: -94 })[stage as 1 | 2 | 3] ?? -88;

/** The height of the head's centre in the bed that is seen from above. */
const PILLOW = -184;

/** The boy's skeleton at an age. The order of the parts is the order they are drawn in. */
export function boySkeleton(stage: Stage): Rig {
  const { headWidth: u, headHeight: v, headUp, hip, neck, shoulder, arm, legTop, leg, footX } = bones(stage);
  const isBaby = stage === 1;
  const onHead = (x: number, y: number): [number, number] => [round(x * u), round(y * v - headUp)];
  const depth = (share: number) => round(share * u);
  const feature =
    (name: keyof typeof faceMap, nearness: number, more: Part = {}) =>
    (side: number) => ({
      on: 'head',
      at: onHead(side * faceMap[name][0], faceMap[name][1]),
      pic: name,
      depth: depth(nearness),
      ...more,
    });

  const limbs: Parts = isBaby
    ? {
        ...pair('leg', (side) => ({
          on: 'body',
          at: [side * legTop[0], legTop[1] - hip],
          pic: 'leg',
          mirror: true,
          lag: side < 0 ? 0 : 90,
        })),
        ...pair('arm', (side) => ({
          on: 'body',
          at: [side * shoulder[0], shoulder[1] - hip],
          pic: 'arm',
          over: 'torso',
          limb: { length: arm },
          rest: { swing: 34, reach: 0.9 },
          lag: side < 0 ? 40 : 90,
        })),
      }
    : {
        ...pair('leg', (side) => ({
          on: 'body',
          at: [round(side * legTop[0]), 0],
          pic: 'leg',
          limb: { length: leg, foot: [round(side * footX), -14] },
        })),
        ...pair('shoe', (side) => ({
          on: side < 0 ? 'legL' : 'legR',
          at: [side * 3, 2],
          pic: 'shoe',
          mirror: true,
          level: 0.75,
        })),
        ...pair('arm', (side) => ({
          on: 'body',
          at: [side * shoulder[0], round(shoulder[1] - hip)],
          pic: 'arm',
          limb: { length: round(arm) },
          rest: { swing: 9, reach: 0.97 },
          lag: side < 0 ? 40 : 90,
        })),
      };

  return {
    groups: groups(
      ['arms', 'arm'],
      ['legs', 'leg'],
      ['feet', 'shoe'],
      ['eyes', 'eye'],
      ['brows', 'brow'],
      ['cheeks', 'cheek'],
    ),
    moods: Object.fromEntries(Object.entries(moods).map(([name, mood]) => [name, { ...mood }])) as Rig['moods'],
    // A move that suits the child of three is larger for the grown man, and small for the sitting baby.
    scale: isBaby ? [0.7, 0.34] : [growth(headUp - neck), growth(headUp - neck)],
    postures: {
      stand: [0, 0],
      sit: [0, round(seatOf(stage) - hip)],
      lie: [0, round(PILLOW - neck + headUp)],
    },
    parts: {
      shadow: { on: 'root', at: [0, 2], pic: 'shadow', as: 'shadow' },
      root: {},
      body: { on: 'root', at: [0, hip] },
      chest: { on: 'body', at: [0, round(shoulder[1] - hip + arm * (isBaby ? 0.4 : 0.5))], rigid: true },
      head: { on: 'body', at: [0, neck - hip], rigid: true, lag: 60 },
      hairBack: { on: 'head', at: onHead(0, 0), pic: 'hairBack', depth: depth(-0.035) },
      bag: { on: 'body', at: [0, 0], pic: 'bag', loose: { rot: 0.2 } },
      ...limbs,
      torso: { on: 'body', at: [0, 0], pic: 'torso' },
      skull: { on: 'head', at: onHead(0, 0), pic: 'head' },
      ...pair('cheek', feature('cheek', 0.035)),
      nose: feature('nose', 0.17)(0),
      mouth: feature('mouth', 0.14, { as: 'mouth' })(0),
      ...pair('eye', feature('eye', 0.125, { as: 'eye' })),
      ...pair('brow', feature('brow', 0.09, { as: 'brow', mirror: true })),
      hair: isBaby
        ? { on: 'head', at: onHead(0, -0.9), pic: 'hair', loose: { rot: 1.5, stretch: 0.012 } }
        : { on: 'head', at: onHead(0, 0), pic: 'hair', depth: depth(0.03), loose: { shift: 0.05, stretch: 0.0016 } },
      hat: { on: 'head', at: onHead(0, -0.9), pic: 'hat', depth: depth(0.03), loose: { rot: 0.4 } },
    },
  };
}

const growth = (size: number) => Math.round((size / 205) ** 0.7 * 100) / 100;

export function catSkeleton(): Rig {
  return {
    groups: groups(['ears', 'ear'], ['eyes', 'eye'], ['paws', 'paw']),
    moods: {
      happy: { eyes: '', mouth: '' },
      joy: { eyes: 'joy', mouth: '' },
      sleep: { eyes: 'shut', mouth: '' },
      yawn: { eyes: 'shut', mouth: 'yawn' },
      lick: { eyes: 'joy', mouth: 'lick' },
    },
    scale: [1, 1],
    postures: { stand: [0, 0] },
    parts: {
      shadow: { on: 'root', at: [0, 0], pic: 'shadow', as: 'shadow' },
      root: {},
      body: { on: 'root', at: [0, 0] },
      tail: { on: 'body', at: [30, -12], pic: 'tail', limb: { length: 90, tail: true }, rest: { rot: 95, curl: -120 } },
      trunk: { on: 'body', at: [0, 0], pic: 'body' },
      ...pair('paw', (side) => ({
        on: 'body',
        at: [side * 11, -42],
        pic: 'paw',
        limb: { length: 38, foot: [side * 12, -4] },
      })),
      head: { on: 'body', at: [0, -78], rigid: true, lag: 70 },
      collar: { on: 'body', at: [0, -70], rigid: true, pic: 'collar', loose: { rot: 0.5 } },
      ...pair('ear', (side) => ({
        on: 'head',
        at: [side * 28, -52],
        pic: 'ear',
        mirror: true,
        depth: -2,
        loose: { rot: 0.35 },
      })),
      skull: { on: 'head', at: [0, -26], pic: 'head' },
      mouth: { on: 'head', at: [0, -12], pic: 'muzzle', as: 'mouth', depth: 6 },
      ...pair('eye', (side) => ({ on: 'head', at: [side * 18, -23], pic: 'eye', as: 'eye', depth: 4.5 })),
    },
  };
}
