import type { Drawing } from '#art/atlas';
import { drawing } from '#art/atlas';
import type { Stage } from '#art/figure/proportions';
import { place } from '#art/kit/svg';
import { type Building, buildings } from './buildings';
import { levels } from './furniture/joinery';
import { studyItems } from './studyItems';

/** A picture that stands in a room, with everything the tables say about it. */
export interface RoomItem {
  stage: Stage;
  build: number;
  level: number;
  /** File in the stage's folder. */
  file: string;
  /** Upper left corner in the room. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Place in the drawing order: what stands nearer is drawn later. */
  order: number;
  /** The level from which the next picture takes its place, 0 for never. */
  until: number;
  draw: () => Drawing;
}

/** Something further down on the screen stands nearer. */
const orderAt = (foot: number) => Math.round(foot / 10);
const ON_BOARD = 55;

function levelsOf(build: number, building: Building): RoomItem[] {
  const { stage, at, reach, draw, order = orderAt(at[1]), levels: only } = building;
  const { left, up, right = left, down } = reach;
  const width = Math.ceil(left + right);
  const height = Math.ceil(up + down);
  return levels
    .filter((level) => !only || level === 1)
    .map((level) => ({
      stage,
      build,
      level,
      file: only ? `${build}.png` : `${build}_${level}.png`,
      x: Math.round(at[0] - left),
      y: Math.round(at[1] - up),
      width,
      height,
      order,
      until: only || level === 5 ? 0 : level + 1,
      draw: () => drawing(width, height, place(left, up, draw(level))),
    }));
}

const study: RoomItem[] = Object.entries(studyItems).map(([build, { stage, at, half, height, svg, hangs }]) => ({
  stage,
  build: Number(build),
  level: 1,
  file: `${build}.png`,
  x: at[0] - half,
  y: at[1] - height,
  width: half * 2,
  height: height + 14,
  order: hangs ? ON_BOARD : orderAt(at[1]),
  until: 0,
  draw: () => drawing(half * 2, height + 14, place(half, height, svg)),
}));

/** Everything that can stand in the rooms. */
export const roomItems: readonly RoomItem[] = [
  ...Object.entries(buildings).flatMap(([build, building]) => levelsOf(Number(build), building)),
  ...study,
];

export const roomItemsOf = (stage: Stage): RoomItem[] => roomItems.filter((item) => item.stage === stage);
