import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

/** What the page asks for before it loads anything: every built file with the hash of its content. */
export interface VersionMap {
  /** Path from `build/web` -> hash. */
  files: Record<string, string>;
  /** File that holds pictures -> the paths of these pictures in the game. */
  atlases?: Record<string, readonly string[]>;
  /** Pixels for a design pixel in pictures that have a file of their own, by folder and, where one differs, by picture. */
  scales?: Record<string, number>;
}

const partsFolder = 'build/cache/version';
const mapFile = 'build/web/version.json';
/** Names the map; a deployment may point it to another one. */
const configFile = 'build/web/verCfg.json';

export const contentHash = (...contents: (string | Uint8Array)[]): string => {
  const hash = createHash('sha1');
  for (const content of contents) hash.update(content).update('\0');
  return hash.digest('hex').slice(0, 8);
};

/** Replaces what one build step has to say in the version map; the other steps' parts stay. */
export function writeVersionPart(step: string, part: VersionMap): void {
  writeWhole(join(partsFolder, `${step}.json`), JSON.stringify(part));
  // Steps run side by side: whoever writes last must have read the others' newest parts.
  let written = '';
  for (let parts = readParts(); parts !== written; parts = readParts()) {
    const all = JSON.parse(parts) as VersionMap[];
    const map: VersionMap = {
      files: Object.assign({}, ...all.map(({ files }) => files)),
      atlases: Object.assign({}, ...all.map(({ atlases }) => atlases)),
      scales: Object.assign({}, ...all.map(({ scales }) => scales)),
    };
    writeWhole(mapFile, JSON.stringify(map));
    writeWhole(configFile, JSON.stringify({ versionName: basename(mapFile) }));
    written = parts;
  }
}

const readParts = () =>
  `[${readdirSync(partsFolder)
    .filter((name) => name.endsWith('.json'))
    .sort()
    .map((name) => readFileSync(join(partsFolder, name), 'utf8'))
    .join(',')}]`;

/** A reader sees the old file or the new one, never a half. */
export function writeWhole(file: string, content: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}.draft`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}
