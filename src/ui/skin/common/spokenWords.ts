import { label } from '#engine';
import { colours } from '#ui/kit';

/** What somebody says who offers his help: two lines in the middle of their well. */
export const spokenWords = () =>
  label({ size: 25, color: colours.ink, lineHeight: 42, align: 'center', x: 258, y: 76, anchor: [0.5, 0.5] });
