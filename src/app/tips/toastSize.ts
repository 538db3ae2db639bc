import type { RichText } from '#engine';

/** Free room beside and above a toast's text. */
const ROOM_X = 34;
const ROOM_Y = 18;

/** Puts a text in the middle of a toast and tells how large the toast must be for it. */
export function layToastText(text: RichText): { w: number; h: number } {
  text.place({ x: ROOM_X, y: ROOM_Y });
  return { w: text.contentWidth + ROOM_X * 2, h: Math.max(72, text.contentHeight + ROOM_Y * 2) };
}
