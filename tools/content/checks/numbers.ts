import type { AllTables } from '#content/tables';

/** Tables whose numbers are written by hand, or follow from places in lists that grow. */
const numbered = [
  'card_type',
  'event_condition',
  'fan_works',
  'partner_gift',
  'partner_movie',
  'partner_talk',
  'partner_topic',
] as const satisfies readonly (keyof AllTables)[];

/** Every number that a second row has taken, with the next free one. */
export function repeatedNumbers(tables: AllTables): string[] {
  return numbered.flatMap((name) => {
    const ids = tables[name].map(({ id }) => id);
    const known = new Set<number>();
    const repeated = ids.filter((id) => known.size === known.add(id).size);
    const free = Math.max(...ids) + 1;
    return repeated.map((id) => `${name} ${id}: another row has this number, ${free} is free.`);
  });
}
