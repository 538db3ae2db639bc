import type { Stage } from '#art/figure/proportions';
import * as catMotions from './catMotions';
import { motions } from './motions';
import type { FigureData, Motion } from './rig';
import { boySkeleton, catSkeleton } from './skeletons';

export type MotionName = keyof typeof motions;

/** What he can do at any age. */
const always: MotionName[] = ['idle', 'play', 'cheer', 'sulk', 'sleep'];
const standing: MotionName[] = [...always, 'out', 'hum', 'read', 'write', 'paint', 'sweep'];

export const motionsAt: Record<Stage, MotionName[]> = {
  1: [...always, 'pram', 'cards', 'phone', 'rattle', 'keyboard'],
  2: [...standing, 'hoop', 'bubbles'],
  3: [...standing, 'hoop', 'bubbles'],
  4: [...standing, 'hoop', 'bubbles'],
  5: [...standing, 'hoop'],
  6: [...standing, 'lift'],
  7: [...standing, 'lift'],
  8: [...standing, 'lift'],
};

const kept = new Map<string, FigureData>();

/** The skeleton and the motions of an animation file: "role3.ani" is the boy of stage 3, "cat.ani" the cat. */
export function figureData(role: string): FigureData {
  let data = kept.get(role);
  if (!data) {
    data = makeData(role);
    kept.set(role, data);
  }
  return data;
}

function makeData(role: string): FigureData {
  if (role === 'cat.ani') return { rig: catSkeleton(), motions: { ...catMotions } };
  const stage = Number(/^role([1-8])\.ani$/.exec(role)?.[1]) as Stage;
  if (!stage) throw new Error(`There is no figure "${role}": the boy is role1.ani to role8.ani, the cat is cat.ani.`);
  const known: Record<string, Motion> = {};
  for (const name of motionsAt[stage]) known[name] = motions[name];
  // The older ones go out with a bag in place of a balloon.
  if (stage >= 6) known.out = motions.travel;
  return { rig: boySkeleton(stage), motions: known };
}
