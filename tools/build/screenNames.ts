import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * The names of all screens that some file registers. The page has them from the start, so that the home knows which of
 * its buttons lead somewhere before the code of those screens is there.
 */
export function screenNames(): string[] {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.ts$/.test(file),
  );
  return files.flatMap((file) =>
    [...readFileSync(join('src', file), 'utf8').matchAll(/\bregister\(\s*ScreenId\.(\w+)/g)].map(([, name]) => name),
  );
}
