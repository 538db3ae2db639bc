import { readFolder } from '#content/folder';
import type { KeptNumbers } from '#content/KeptNumbers';
import type { AllTables } from '#content/tables';

/** Asked only when the tables are there: they ask for the numbers. */
const kept = await readFolder<KeptNumbers>(new URL('../../../content/numbers/', import.meta.url));

export const unkeptNumbers = (): string[] => kept.flatMap(({ mistakes }) => mistakes);

const withNumbers = (rows: readonly object[]) => rows.filter((row): row is { id: number } => 'id' in row);

/** Outfits are numbered by stage, from 10001 on. */
const stageOf = (id: number) => Math.floor(id / 10_000);

/** Every number that a second row has taken, with the next free one. */
export function repeatedNumbers(tables: AllTables): string[] {
  return Object.entries(tables).flatMap(([name, rows]) => {
    const ids = withNumbers(rows).map(({ id }) => id);
    const known = new Set<number>();
    const repeated = ids.filter((id) => known.size === known.add(id).size);
    return repeated.map((id) => {
      const free = Math.max(...ids.filter((other) => stageOf(other) === stageOf(id))) + 1;
      return `${name} ${id}: another row has this number, ${free} is free.`;
    });
  });
}

/** What a curve gives beyond its end, also where it has become a part of a text. */
const NO_NUMBER = /\b(NaN|Infinity|undefined)\b/;

/** Prices and amounts that nobody could pay or get, and names that nobody has given. */
export function wrongNumbers(tables: AllTables): string[] {
  return Object.entries(tables).flatMap(([name, rows]) =>
    (rows as readonly object[]).flatMap((row, place) =>
      Object.entries(row)
        .filter(([, value]) => NO_NUMBER.test(String(value)))
        .map(([column, value]) => {
          const at = 'id' in row ? row.id : `row ${place + 1}`;
          return `${name} ${at}, ${column}: "${value}" is no value. Does the list or curve that it comes from reach so far?`;
        }),
    ),
  );
}
