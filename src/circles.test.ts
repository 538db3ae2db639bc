import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

type Imports = Map<string, string[]>;

const FOLDERS = ['src', 'server', 'content', 'art'];
/** What is needed as soon as a file is loaded: neither types nor `import()`. */
const importOf = /^(?:import|export)\s(?!type\s)(?:[^'";]*\sfrom\s)?'([^']+)'/gm;
const aliases = Object.entries<string>(JSON.parse(readFileSync('package.json', 'utf8')).imports);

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

function readImports(): Imports {
  const files = FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  ).filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const known = new Set(files);
  const find = (path: string) => [path, `${path}.ts`, `${path}/index.ts`].find((file) => known.has(file)) ?? [];
  return new Map(
    files.map((file) => {
      const names = [...readFileSync(file, 'utf8').matchAll(importOf)].map(([, name]) => name!);
      return [file, names.flatMap((name) => find(name.startsWith('.') ? join(file, '..', name) : withoutAlias(name)))];
    }),
  );
}

function withoutAlias(name: string): string {
  for (const [alias, path] of aliases) {
    const [start, end] = alias.split('*');
    const isMeant = end === undefined ? name === alias : name.startsWith(start!);
    if (isMeant) return join(path.replace('*', name.slice(start!.length)));
  }
  return name;
}
