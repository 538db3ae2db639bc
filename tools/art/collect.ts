import { readdir } from 'node:fs/promises';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Atlas, Drawing, Draws, SinglePicture } from '#art/atlas';
import { picturesFolder, projectFolder } from './folders';

export type Item = (Atlas | SinglePicture) & { file: string };

/** Every atlas and picture that a file under `art/pictures` exports as its default, alone or in a list. */
export async function collectItems(): Promise<Item[]> {
  const files = (await readdir(picturesFolder, { recursive: true }))
    .filter((name) => /(?<!\.test)\.ts$/.test(name))
    .sort();
  const items: Item[] = [];
  const owners = new Map<string, string>();
  for (const name of files) {
    const path = join(picturesFolder, name);
    const file = relative(projectFolder, path);
    const { default: exported } = (await import(pathToFileURL(path).href)) as { default?: unknown };
    const list = Array.isArray(exported) ? exported : [exported];
    for (const item of list) {
      if (!isItem(item))
        throw new Error(`${file}: export atlas(...) or picture(...), or a list of them, as the default.`);
      const key = item.kind === 'atlas' ? `${item.name}.json` : item.path;
      const owner = owners.get(key);
      if (owner) throw new Error(`${key} is made twice: in ${owner} and in ${file}.`);
      owners.set(key, file);
      items.push({ ...item, file });
    }
  }
  return items;
}

const isItem = (value: unknown): value is Atlas | SinglePicture =>
  typeof value === 'object' &&
  value !== null &&
  'kind' in value &&
  (value.kind === 'atlas' || value.kind === 'picture');

/** Works a drawing out; an error tells which picture it came from. */
export function drawn(draws: Draws, path: string, file: string): Drawing {
  try {
    const result = typeof draws === 'function' ? draws() : draws;
    if (!(result.width > 0 && result.height > 0)) throw new Error(`its size is ${result.width} x ${result.height}`);
    return result;
  } catch (error) {
    throw new Error(`${path} (${file}) can't be drawn: ${(error as Error).message}`, { cause: error });
  }
}
