import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The files that each source file imports. */
export type Imports = Map<string, string[]>;

const FOLDERS = ['src', 'server', 'content', 'art'];
/** What is needed as soon as a file is loaded: neither types nor `import()`. */
const importOf = /^(?:import|export)\s(?!type\s)(?:[^'";]*\sfrom\s)?'([^']+)'/gm;
const aliases = Object.entries<string>(JSON.parse(readFileSync('package.json', 'utf8')).imports);

export function readImports(): Imports {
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
