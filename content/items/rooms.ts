/** Width of each stage's room, and the line on which the window and the boy stand. */
const rooms = [
  { width: 1200, middle: 546 },
  { width: 1760, middle: 880 },
  { width: 1760, middle: 880 },
  { width: 1760, middle: 880 },
  { width: 1760, middle: 880 },
  { width: 2000, middle: 1000 },
  { width: 1760, middle: 880 },
  { width: 1760, middle: 880 },
];

export const ROOM_HEIGHT = 1624;

export const roomWidth = (stage: number): number => rooms[stage - 1]!.width;
export const roomMiddle = (stage: number): number => rooms[stage - 1]!.middle;

/** Where the child's feet are. */
export const STANDS_AT = 1262;

/** The cat lives with the family from kindergarten to the last year of school. */
export const hasCat = (stage: number): boolean => stage >= 3 && stage <= 7;

/** Number of the motion that a stage shows while he is out. */
export const OUTING = 31;
