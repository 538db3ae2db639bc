export type NameFault = 'empty' | 'space' | 'length' | 'letters';

const HAN = /[\u4e00-\u9fa5]/g;
const SHORTEST_WIDTH = 4;
const LONGEST_WIDTH = 12;

/** What is wrong with a player's or a child's name, if anything. */
export function nameFault(name: string): NameFault | undefined {
  if (!name) return 'empty';
  if (name.includes(' ')) return 'space';
  const width = displayWidth(name);
  if (width < SHORTEST_WIDTH || width > LONGEST_WIDTH) return 'length';
  return hasOnlyLetters(name) ? undefined : 'letters';
}

/** A Chinese character is as wide as two letters. */
export function displayWidth(text: string): number {
  return text.length + (text.match(HAN)?.length ?? 0);
}

/** Whether there is nothing but Chinese characters, digits and plain letters. */
export function hasOnlyLetters(text: string): boolean {
  return /^[\u4e00-\u9fa50-9A-Za-z]*$/.test(text);
}
