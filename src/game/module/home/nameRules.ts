export type NameFault = 'empty' | 'space' | 'length' | 'letters';

const HAN = /[\u4e00-\u9fa5]/;
const LEGAL = /^[\u4e00-\u9fa50-9A-Za-z]*$/;
const SHORTEST_WIDTH = 4;
const LONGEST_WIDTH = 12;

/** What is wrong with a player's or a child's name, if anything. */
export function nameFault(name: string): NameFault | undefined {
  if (!name) return 'empty';
  if (name.includes(' ')) return 'space';
  const width = nameWidth(name);
  if (width < SHORTEST_WIDTH || width > LONGEST_WIDTH) return 'length';
  return LEGAL.test(name) ? undefined : 'letters';
}

/** A Chinese character is as wide as two letters. */
function nameWidth(name: string): number {
  let width = 0;
  for (const unit of name.split('')) width += HAN.test(unit) ? 2 : 1;
  return width;
}
