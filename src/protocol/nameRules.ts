export type NameFault = 'empty' | 'space' | 'length' | 'letters';

const HAN = /[\u4e00-\u9fa5]/g;
const SHORTEST_WIDTH = 4;
const LONGEST_WIDTH = 12;

/** What is wrong with a player's or a child's name, if anything. */
export const nameFault = (name: string): NameFault | undefined => textFault(name, LONGEST_WIDTH, hasOnlyLetters);

/** The same for whatever else a player writes for others to read. */
export function textFault(text: string, longest: number, isLegal: (text: string) => boolean): NameFault | undefined {
  if (!text) return 'empty';
  if (text.includes(' ')) return 'space';
  const width = displayWidth(text);
  if (width < SHORTEST_WIDTH || width > longest) return 'length';
  return isLegal(text) ? undefined : 'letters';
}

/** A Chinese character is as wide as two letters. */
export function displayWidth(text: string): number {
  return text.length + (text.match(HAN)?.length ?? 0);
}

/** Whether there is nothing but Chinese characters, digits and plain letters. */
export function hasOnlyLetters(text: string): boolean {
  return /^[\u4e00-\u9fa50-9A-Za-z]*$/.test(text);
}
