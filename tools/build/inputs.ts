import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = 'build/cache/inputs';

/** What the step has last built from, in the form of `fingerprint`. */
export function lastInputs(step: string): string | undefined {
  const file = join(folder, step);
  return existsSync(file) ? readFileSync(file, 'utf8') : undefined;
}

export function rememberInputs(step: string, inputs: string): void {
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, step), inputs);
}

/** Changes with the settings and any file among these; size and time of change are enough to tell. */
export function fingerprint(inputs: string[], settings = ''): string {
  const hash = createHash('sha1').update(settings);
  for (const input of inputs) for (const line of describe(input)) hash.update(line);
  return hash.digest('hex');
}

function* describe(path: string): Generator<string> {
  if (!existsSync(path)) return;
  const { mtimeMs, size } = statSync(path);
  if (!statSync(path).isDirectory()) yield `${path}:${size}:${mtimeMs}\n`;
  else for (const name of readdirSync(path).sort()) yield* describe(join(path, name));
}
