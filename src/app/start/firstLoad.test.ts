import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { readImports } from '../../../test/support/imports';

const START = 'src/app/start/AppEntry.ts';
const LATER = 'src/app/start/screens.ts';

const imports = readImports();

/** What comes with a file, however far below. */
function allWith(file: string): Set<string> {
  const all = new Set([file]);
  for (const next of all) for (const below of imports.get(next) ?? []) all.add(below);
  return all;
}

test('the start brings the view of no screen that can come later', () => {
  const first = allWith(START);
  const later = imports.get(LATER)!.flatMap((file) => [file, ...imports.get(file)!]);
  const views = later.filter((file) => /(Screens|View)\.ts$/.test(file));
  expect(views.length).toBeGreaterThan(30);
  // Screens are opened by their id. What others need of a view, such as an enumeration, has a file of its own.
  expect(views.filter((file) => first.has(file))).toEqual([]);
});

test.each([
  { lists: ['screens', 'firstScreens'], what: 'file with screens', sign: /^screensOf\(/m },
  { lists: ['guides'], what: 'file with a guide', sign: /^(feature|beginners)Guide\(/m },
  {
    lists: ['controllers'],
    what: 'controller that hears pushes',
    sign: /^export class \w+Controller [\s\S]*^ {4}on[A-Z]\w+: /m,
  },
])('every $what stands in $lists', ({ lists, sign }) => {
  const listed = lists.flatMap((list) => imports.get(`src/app/start/${list}.ts`)!);
  const meant = [...imports.keys()].filter((file) => sign.test(readFileSync(file, 'utf8')));
  expect(meant.length).toBeGreaterThan(10);
  expect(meant.filter((file) => !listed.includes(file))).toEqual([]);
});

test('a host brings its own adapter, with what that is built on, and nothing of the others', () => {
  const choice = readFileSync('src/platform/chooseHost.ts', 'utf8');
  const adapters = [...choice.matchAll(/import\('(.+)'\)/g)].map(([, path]) => join('src/platform', `${path}.ts`));
  expect(adapters.length).toBeGreaterThan(10);
  const isAdapter = (file: string) => adapters.includes(file);
  expect([...allWith(START)].filter(isAdapter)).toEqual([]);

  const bases = adapters.flatMap((file) => [...allWith(file)].filter((other) => other !== file && isAdapter(other)));
  expect(bases.map((file) => file.split('/').at(-1)).sort()).toEqual(['AppAndroidSdk.ts', 'AppOppoSdk.ts']);
});
