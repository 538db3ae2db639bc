import { readdirSync } from 'node:fs';
import type { Context } from '../handler';

/** Each route with the function that answers it. */
export type Handlers = Map<string, (body: object, context: Context) => object>;

/** Handlers whose routes don't begin with "game". */
const FAMILIES: Record<string, string> = { chatHandler: 'chat', matchHandler: 'match' };

/** Finds every function that the files of `server/handlers` export. */
export async function loadHandlers(): Promise<Handlers> {
  const folder = new URL('../handlers/', import.meta.url);
  const handlers: Handlers = new Map();
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(isHandlerFile);
  for (const file of files.sort()) {
    const [name = ''] = file.split(/[\\/.]/);
    const exported: Record<string, unknown> = await import(/* @vite-ignore */ new URL(file, folder).href);
    for (const [method, handler] of Object.entries(exported)) {
      const route = `${FAMILIES[name] ?? 'game'}.${name}.${method}`;
      if (typeof handler !== 'function') throw new Error(`${file} exports ${method}, which is no handler.`);
      if (handlers.has(route)) throw new Error(`${route} is answered twice, the second time in ${file}.`);
      handlers.set(route, handler as (body: object, context: Context) => object);
    }
  }
  return handlers;
}

const isHandlerFile = (file: string) => file.endsWith('.ts') && !file.endsWith('.test.ts');
