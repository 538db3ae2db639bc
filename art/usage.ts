import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Where pictures are named: layouts, screens and tables. */
const users = ['src', 'content', 'tools/art/catalogue'];
const picturePath = /['"`]((?:[\w-]+\/)+[\w-]+\.(?:png|jpg))(?=['"`])/g;

/** Lists of what to load name files that may lie in an atlas or not be there at all. */
const notShown = new Set(['src/app/resource/resourceLists.ts']);
const comment = /\/\*[\s\S]*?\*\/|\/\/ .*/g;

let found: Map<string, string> | undefined;

/** Every whole picture path that the game's code and tables name, with the first file that does. */
export function namedPictures(): ReadonlyMap<string, string> {
  if (found) return found;
  found = new Map();
  for (const folder of users.filter(existsSync)) {
    const names = readdirSync(folder, { recursive: true }) as string[];
    for (const name of names.sort()) {
      if (!/(?<!\.test)\.ts$/.test(name)) continue;
      const file = join(folder, name);
      if (notShown.has(file)) continue;
      const text = readFileSync(file, 'utf8').replace(comment, '');
      for (const [, path] of text.matchAll(picturePath)) if (!found.has(path)) found.set(path, file);
    }
  }
  return found;
}
