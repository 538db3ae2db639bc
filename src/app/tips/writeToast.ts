import { tones } from '#art/kit/tones';
import type { RichText } from '#engine';

/** Free room beside and above a toast's text. */
const ROOM_X = 34;
const ROOM_Y = 18;

/** Writes into the middle of a toast and tells how large the toast must be for it. */
export function writeToast(text: RichText, html: string): { w: number; h: number } {
  // The colours that texts name are made for paper.
  text.html = html.replace(/#[\da-f]{6}/gi, tones.honey.light);
  text.place({ x: ROOM_X + (text.contentWidth - text.width) / 2, y: ROOM_Y });
  return { w: text.contentWidth + ROOM_X * 2, h: Math.max(72, text.contentHeight + ROOM_Y * 2) };
}
