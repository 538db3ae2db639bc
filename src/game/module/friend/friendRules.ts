import type { Tables } from '#content/table';
import { type NameFault, textFault } from '#protocol/nameRules';

/** The rooms have no row of their own for the last stage. */
const LAST_ROW = 7;
const FEWEST_PLACES = 11;

/** How many friends there is room for at a stage. */
export function friendPlaces(rooms: readonly Tables['room_type'][], stage: number): number {
  return rooms.find(({ id }) => id === Math.min(stage, LAST_ROW))?.friend_max || FEWEST_PLACES;
}

/** Friend coins in one gift, and how many may be collected in a day. */
export function giftRules(row: Tables['config'] | null | undefined): { coins: number; most: number } {
  return { coins: row?.data1 || 50, most: row?.data2 || 500 };
}

const signatureLetters = /^[\u4e00-\u9fa50-9A-Za-z。；，：“”「」『』（）、？《》！]*$/;
const messageLetters = /^[\u4e00-\u9fa50-9A-Za-z。；，：“”「」『』（）、？《》！()_+!~%?\\[\]{}.,/';:|"]*$/;

const LONGEST_SIGNATURE = 24;
const LONGEST_MESSAGE = 80;

/** What is wrong with the line on a player's door, if anything. */
export const signatureFault = (text: string): NameFault | undefined =>
  textFault(text, LONGEST_SIGNATURE, (letters) => signatureLetters.test(letters));

/** What is wrong with a message to a friend, if anything. */
export const messageFault = (text: string): NameFault | undefined =>
  textFault(text, LONGEST_MESSAGE, (letters) => messageLetters.test(letters));
