import { textures } from '#engine';

/** What the build says about its files. */
export interface VersionMap {
  /** Every file with a hash of its content. */
  readonly files: Readonly<Record<string, string>>;
  /** The pictures in each atlas. */
  readonly atlases: Readonly<Record<string, readonly string[]>>;
  /** Pixels for a design pixel in pictures that have a file of their own. */
  readonly scales?: Readonly<Record<string, number>>;
}

const ATLAS_FOLDER = 'res/atlas/';

let hashes: VersionMap['files'] = {};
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

export function isBuilt(path: string): boolean {
  return path in hashes;
}

/** The folder of all files; empty for the page's own. */
export function useBasePath(path: string): void {
  basePath = path;
}

/**
 * The address to fetch a file from. With the map it changes with the file's content, so a kept copy never serves in
 * place of a new file. Languages share most files: what a language has no copy of lies in the common folder.
 */
export function fileAddress(path: string): string {
  if (path.indexOf(':') > 0) return path;
  const file = path in hashes ? path : commonFile(path);
  const hash = hashes[file];
  return basePath + (hash ? `${file}?v=${hash}` : file);
}

/** Pictures keep the names they have always had, but are stored in a smaller format. */
function commonFile(path: string): string {
  const file = path.replace(/^(cn|cht|en)\//, '');
  return file.startsWith(ATLAS_FOLDER) ? file.replace(/\.(png|jpg)$/, '.webp') : file;
}
