import { readFolder } from '../folder';
import { table } from '../table';
import type { Texts } from '../texts/texts';

/** All groups of texts under `content/texts/dictionary`, put together. */
export const dictionary: Texts = Object.assign(
  {},
  ...(await readFolder<Texts>(new URL('../texts/dictionary/', import.meta.url))),
);

export default table(
  'dictionary',
  Object.entries(dictionary).map(([id, text]) => ({
    id: Number(id),
    value: typeof text === 'string' ? text : text[0],
  })),
);
