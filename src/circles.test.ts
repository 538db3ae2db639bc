import { expect, test } from 'vitest';
import { type Imports, readImports } from '../test/support/imports';

/** Files that need each other can't be read, tested or loaded one by one. */
test('no file needs itself by way of others', () => {
  const circle = shortestCircle(readImports());
  expect(circle && failure(circle)).toBeUndefined();
});

test('a circle is found, and the import that closes it', () => {
  const imports: Imports = new Map([
    ['Button', []],
    ['Session', ['Button', 'Photo']],
    ['Photo', ['Album']],
    ['Album', ['Session', 'Button']],
    ['Shop', ['Session']],
  ]);
  expect(shortestCircle(imports)).toEqual(['Session', 'Photo', 'Album']);
  expect(shortestCircle(imports.set('Session', []))).toBeUndefined();
});

function failure([lower, upper, ...rest]: string[]): string {
  return [
    `${lower} must not import ${upper}, which needs it too: ${[lower, upper, ...rest, lower].join(' > ')}.`,
    'Fire an event, hand the thing in at the start (src/app/start/joinParts.ts), or move what both need into a file',
    'of its own.',
  ].join(' ');
}

/** Begins with the file on which most others build: its import is the one that points the wrong way. */
function shortestCircle(imports: Imports): string[] | undefined {
  const circles = [...entangled(imports).keys()].flatMap((file) => wayBack(file, imports) ?? []);
  const shortest = circles.sort((a, b) => a.length - b.length)[0];
  if (!shortest) return undefined;
  const importers = (file: string) => [...imports.values()].filter((imported) => imported.includes(file)).length;
  const lowest = shortest.reduce((a, b) => (importers(b) > importers(a) ? b : a));
  const start = shortest.indexOf(lowest);
  return [...shortest.slice(start), ...shortest.slice(0, start)];
}

/** Takes away files that need none of those left, until only circles and what builds on them remain. */
function entangled(imports: Imports): Imports {
  const left = new Map(imports);
  for (let before = -1; before !== left.size; ) {
    before = left.size;
    for (const [file, imported] of left) if (!imported.some((other) => left.has(other))) left.delete(file);
  }
  return left;
}

function wayBack(file: string, imports: Imports): [string[]] | undefined {
  const ways = [[file]];
  const seen = new Set<string>();
  for (const way of ways) {
    for (const next of imports.get(way.at(-1)!) ?? []) {
      if (next === file) return [way];
      if (!seen.has(next)) ways.push([...way, next]);
      seen.add(next);
    }
  }
  return undefined;
}
