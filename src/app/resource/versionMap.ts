import { textures } from '#engine';
import { builtPicture } from './builtPicture';

/** What the build says about its files. */
export interface VersionMap {
  /** Every file with a hash of its content. */
  readonly files: Readonly<Record<string, string>>;
  /** The pictures in each atlas. */
  readonly atlases: Readonly<Record<string, readonly string[]>>;
  /** Pixels for a design pixel in pictures that have a file of their own, by folder and, where one differs, by picture. */
  readonly scales?: Readonly<Record<string, number>>;
}

const ATLAS_FOLDER = 'res/atlas/';

/** Missing until the start has fetched it. */
let hashes: VersionMap['files'] | undefined;
let basePath = '';

export function useVersionMap({ files, atlases, scales = {} }: VersionMap): void {
  hashes = files;
  textures.scales = scales;
  textures.pictures = Object.fromEntries(
    Object.entries(atlases)
      .filter(([file]) => file.endsWith('.json'))
      .flatMap(([file, pictures]) => pictures.map((picture) => [picture, file.slice(ATLAS_FOLDER.length)])),
  );
}

/** Whether a file that this page knows has changed or gone. While pictures are still drawn, others may join them. */
export function isOutdated({ files }: VersionMap): boolean {
  return Object.entries(hashes ?? {}).some(([file, hash]) => files[file] !== hash);
}

/** Back to a page that has just been opened, for tests. */
export function forgetVersionMap(): void {
  hashes = undefined;
  basePath = '';
}

/** False for what the build doesn't have. Before the map has come, everything may be there. */
export function isBuilt(path: string): boolean {
  return !hashes || fileOf(path) in hashes;
}

/** The folder of all files; empty for the page's own. */
export function useBasePath(path: string): void {
  basePath = path;
}

/**
 * The address to fetch a file from. With the map it changes with the file's content, so a kept copy never serves in
 * place of a new file.
 */
export function fileAddress(path: string): string {
  if (path.indexOf(':') > 0) return path;
  const file = fileOf(path);
  const hash = hashes?.[file];
  return basePath + (hash ? `${file}?v=${hash}` : file);
}

function fileOf(path: string): string {
  return hashes && path in hashes ? path : commonFile(path);
}

/** Pictures keep the names they have always had, but lie in one folder for all languages and in a smaller format. */
function commonFile(path: string): string {
  const [, picture] = /^\w+\/res\/atlas\/(.+)$/.exec(path) ?? [];
  return picture ? ATLAS_FOLDER + builtPicture(picture) : path;
}
