/** Width of each stage's room, and the line on which the window and the boy stand. */
const rooms = [
  { width: 1200, middle: 546 },
  { width: 1500, middle: 750 },
  { width: 1500, middle: 750 },
  { width: 1500, middle: 750 },
  { width: 1500, middle: 750 },
  { width: 2000, middle: 1000 },
  { width: 1500, middle: 750 },
  { width: 1500, middle: 750 },
];

export const ROOM_HEIGHT = 1624;

export const roomWidth = (stage: number): number => rooms[stage - 1]!.width;
export const roomMiddle = (stage: number): number => rooms[stage - 1]!.middle;
