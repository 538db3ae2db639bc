import { readFolder } from '../folder';
import { table } from '../table';
import type { Texts } from '../texts/texts';

const groups = await readFolder<Texts>(new URL('../texts/dictionary/', import.meta.url));

/** All groups of texts under `content/texts/dictionary`, put together. */
export const dictionary: Texts = Object.assign({}, ...groups);

export default table(
  'dictionary',
  // Of each group by itself, so that the build finds a number that two of them have taken.
  groups.flatMap((group) =>
    Object.entries(group).map(([id, text]) => ({
      id: Number(id),
      value: typeof text === 'string' ? text : text[0],
    })),
  ),
);
