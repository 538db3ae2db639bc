import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { moduleRunnerTransform, transformWithOxc } from 'vite';

type Exports = Record<string, unknown>;

interface SourceFile {
  readonly run: (
    load: (name: string) => unknown,
    addExport: (name: string, read: () => unknown) => void,
    addAll: (exports: Exports) => void,
    meta: object,
  ) => void;
  /** What it imports: the names in its text, and the files or packages that they stand for. */
  readonly imports: ReadonlyMap<string, string>;
}

/** That a file has read something of another one while it was being loaded itself. */
export interface EarlyUse {
  readonly reader: string;
  readonly of: string;
}

const aliases = Object.entries<string>(JSON.parse(readFileSync('package.json', 'utf8')).imports);
const files = new Map<string, SourceFile>();
const packages = new Map<string, unknown>();

/** Reads every file of the game but the one that starts it, and all that they need, without running any of them yet. */
export async function readSourceFiles(): Promise<string[]> {
  const game = readdirSync('src', { recursive: true })
    .map((file) => `src/${file}`)
    .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|\/testing|^src\/main\.ts$/.test(file));
  for (let unread = new Set(game); unread.size > 0; ) {
    const found = await Promise.all([...unread].map(read));
    unread = new Set(found.flat().filter((file) => !files.has(file) && !packages.has(file)));
  }
  return game;
}

/** Tells what the file needs. */
async function read(file: string): Promise<string[]> {
  if (!/\/.*\.(ts|json)$/.test(file)) {
    packages.set(file, await import(file));
    return [];
  }
  const source = readFileSync(file, 'utf8');
  const script = file.endsWith('.json') ? `export default ${source}` : (await transformWithOxc(source, file)).code;
  const made = await moduleRunnerTransform(script, null, file, source);
  const imports = new Map((made?.deps ?? []).map((name) => [name, fileOf(name, file)]));
  files.set(file, { run: asFunction(made?.code ?? ''), imports });
  return [...imports.values()];
}

/** Runs a file as the first one of a fresh page, with all that it needs, and tells what was run and who used whom. */
export function load(first: string): { loaded: ReadonlySet<string>; uses: readonly EarlyUse[] } {
  const loaded = new Map<string, Exports>();
  const loading: string[] = [];
  const uses: EarlyUse[] = [];

  function enter(file: string): Exports {
    const known = loaded.get(file);
    if (known) return known;
    const exports: Exports = {};
    const addExport = (name: string, readValue: () => unknown) => {
      const get = () => {
        const reader = loading.at(-1);
        if (reader && reader !== file) uses.push({ reader, of: file });
        return readValue();
      };
      Object.defineProperty(exports, name, { get, enumerable: true });
    };
    const addAll = (others: Exports) => {
      for (const name of Object.keys(others)) addExport(name, () => others[name]);
    };
    const { run, imports } = files.get(file) as SourceFile;
    const find = (name: string) => {
      const wanted = imports.get(name) as string;
      return packages.get(wanted) ?? enter(wanted);
    };
    loaded.set(file, exports);
    loading.push(file);
    run(find, addExport, addAll, { env: {}, glob: () => ({}) });
    loading.pop();
    return exports;
  }

  enter(first);
  return { loaded: new Set(loaded.keys()), uses };
}

/** Whether a file needs another one, by however many steps. */
export function needs(file: string, other: string, seen = new Set<string>()): boolean {
  if (seen.has(file)) return false;
  seen.add(file);
  return [...(files.get(file)?.imports.values() ?? [])].some((next) => next === other || needs(next, other, seen));
}

function fileOf(name: string, importer: string): string {
  if (name.startsWith('.')) return withEnding(join(dirname(importer), name));
  for (const [alias, path] of aliases) {
    const start = alias.replace('*', '');
    const isMeant = alias.endsWith('*') ? name.startsWith(start) : name === alias;
    if (isMeant) return path.replace('*', name.slice(start.length)).slice(2);
  }
  return name;
}

function withEnding(path: string): string {
  if (/\.(ts|json)$/.test(path)) return path;
  return existsSync(`${path}.ts`) ? `${path}.ts` : `${path}/index.ts`;
}

/** The code as Vitest runs it, but without waiting, and with an error where something is used before it is there. */
function asFunction(code: string): SourceFile['run'] {
  const plain = code
    .replaceAll('await __vite_ssr_import__(', '__vite_ssr_import__(')
    .replace(/try \{ (return .*?) \} catch \{\}/g, '$1');
  const given = ['import__', 'exportName__', 'exportAll__', 'import_meta__'].map((name) => `__vite_ssr_${name}`);
  return new Function(...given, plain) as SourceFile['run'];
}
