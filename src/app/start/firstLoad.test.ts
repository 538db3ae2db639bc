import { expect, test } from 'vitest';
import { readImports } from '../../../test/support/imports';

const START = 'src/app/start/AppEntry.ts';
const LATER = 'src/app/start/screens.ts';

test('the start brings the view of no screen that can come later', () => {
  const imports = readImports();
  const first = new Set([START]);
  for (const file of first) for (const next of imports.get(file) ?? []) first.add(next);

  const later = imports.get(LATER)!.flatMap((file) => [file, ...imports.get(file)!]);
  const views = later.filter((file) => /(Screens|View)\.ts$/.test(file));
  expect(views.length).toBeGreaterThan(30);
  // Screens are opened by their id. What others need of a view, such as an enumeration, has a file of its own.
  expect(views.filter((file) => first.has(file))).toEqual([]);
});
