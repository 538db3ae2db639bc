import { displayWidth } from '#protocol/nameRules';

export type CommentFault = 'empty' | 'space' | 'length' | 'letters';

const SHORTEST_WIDTH = 4;
export const LONGEST_WIDTH = 36;

/** What is wrong with a comment, if anything. Signs with which markup could begin aren't among the allowed ones. */
export function commentFault(text: string): CommentFault | undefined {
  if (!text) return 'empty';
  if (text.includes(' ')) return 'space';
  const width = displayWidth(text);
  if (width < SHORTEST_WIDTH || width > LONGEST_WIDTH) return 'length';
  return /^[\u4e00-\u9fa50-9A-Za-z。；，：“”（）、？《》！]*$/.test(text) ? undefined : 'letters';
}
