import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const LISTS = ['firstScreens', 'screens'].map((name) => `src/app/start/${name}.ts`);

/**
 * The names of all screens that the listed files register. The page has them from the start, so that the home knows
 * which of its buttons lead somewhere before the code of those screens is there.
 */
export function screenNames(files = LISTS): string[] {
  return files.flatMap((file) => {
    const source = readFileSync(file, 'utf8');
    const names = [...source.matchAll(/\bregister\(\s*ScreenId\.(\w+)/g)].map(([, name]) => name!);
    const others = [...source.matchAll(/'(#|\.\/)([\w/]+Screens)'/g)].map(([, start, path]) =>
      join(start === '#' ? 'src' : dirname(file), `${path}.ts`),
    );
    return [...names, ...screenNames(others)];
  });
}
