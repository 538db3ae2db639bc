import { expect, test } from 'vitest';
import { type EarlyUse, load, needs, readSourceFiles } from '../test/support/sourceFiles';

/**
 * Files may need each other, as long as they wait to use each other until all are loaded. Otherwise a test, or a change
 * in a list of imports, finds one of them unfinished.
 */
test('every file can be the first that is loaded', async () => {
  const game = await readSourceFiles();
  const start = load('src/app/start/AppEntry.ts');
  const others = game.filter((file) => !start.loaded.has(file)).map(load);

  // Only a file that is used so early, and needs its user in turn, can come too late.
  const uses = [start, ...others].flatMap((run) => run.uses);
  const circles = new Map(uses.filter(({ reader, of }) => needs(of, reader)).map((use) => [use.of, use]));
  expect([...circles.values()].map(failure).filter(Boolean)).toEqual([]);
});

function failure({ reader, of }: EarlyUse): string | undefined {
  try {
    load(of);
    return undefined;
  } catch (error) {
    return `${reader} uses ${of} while it is loaded, but ${of} needs ${reader}. ${error}`;
  }
}
