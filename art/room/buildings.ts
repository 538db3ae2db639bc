import type { Stage } from '#art/figure/proportions';
import type { Furniture } from './furniture/joinery';
import { cot, lowTable, nurseryCurtains, photoWall, playMat, rocker, toyShelf } from './furniture/nursery';
import { windowOf } from './shell';

/** A piece of furniture with its place in the room. */
export interface Building {
  stage: Stage;
  /** The point of the room that it stands on or hangs from: 0, 0 of its drawing. */
  at: readonly [x: number, y: number];
  /** How far it reaches from there. */
  reach: { left: number; up: number; right?: number; down: number };
  /** Without levels it always looks the same. */
  draw: Furniture;
  levels?: 1;
  /** Place in the drawing order, where it isn't told by where it stands. */
  order?: number;
}

/** Lies on the floor: below everything that stands. */
const FLAT = 60;
/** Hangs on the wall: below that. */
const HUNG = 50;

const inNursery = windowOf(1);

export const buildings: Record<number, Building> = {
  10001: { stage: 1, at: [546, 1044], reach: { left: 176, up: 350, down: 18 }, draw: cot },
  10002: {
    stage: 1,
    at: [inNursery.x, inNursery.y],
    reach: { left: 56, up: 48, right: inNursery.w + 56, down: inNursery.h + 40 },
    draw: nurseryCurtains,
    order: HUNG,
  },
  10003: { stage: 1, at: [546, 1268], reach: { left: 346, up: 112, down: 122 }, draw: playMat, order: FLAT },
  10004: { stage: 1, at: [826, 1092], reach: { left: 104, up: 346, down: 20 }, draw: toyShelf },
  10005: { stage: 1, at: [262, 1124], reach: { left: 106, up: 240, down: 24 }, draw: rocker },
  10006: { stage: 1, at: [270, 640], reach: { left: 144, up: 160, down: 156 }, draw: photoWall, order: HUNG },
  40001: { stage: 1, at: [1010, 1240], reach: { left: 106, up: 76, down: 18 }, draw: () => lowTable, levels: 1 },
};
