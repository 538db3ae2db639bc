import { readdirSync } from 'node:fs';

/** Loads every content file of a folder and gives their default exports in the order of their names. */
export async function readFolder<Content>(folder: URL): Promise<Content[]> {
  const files = readdirSync(folder).filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const modules = await Promise.all(
    files.sort().map((file) => import(/* @vite-ignore */ new URL(file, folder).href) as Promise<{ default: Content }>),
  );
  return modules.map((module) => module.default);
}
