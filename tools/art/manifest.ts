import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { manifestFile } from './folders';

export interface BuiltItem {
  /** Hash of everything that went into it: its files change with it and only with it. */
  input: string;
  bytes: number;
  scale: number;
  /** Names in the output folder; the first file is the one to load. */
  files: string[];
  pictures: string[];
}

/** What the last build made, by "home.json" or "loading/loading_bg_00.png". */
export type ArtManifest = Record<string, BuiltItem>;

export async function readManifest(): Promise<ArtManifest> {
  return existsSync(manifestFile) ? (JSON.parse(await readFile(manifestFile, 'utf8')) as ArtManifest) : {};
}
