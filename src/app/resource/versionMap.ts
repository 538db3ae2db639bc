/** What the build says about its files: where each lies and which atlas holds which picture. */
export interface VersionMap {
  /** The address the game asks for -> the one that answers. It changes with the content, so old copies never serve. */
  readonly files: Readonly<Record<string, string>>;
  /** Atlas -> the pictures in it. */
  readonly atlases: Readonly<Record<string, readonly string[]>>;
}

let files: VersionMap['files'] = {};
let atlasByPicture = new Map<string, string>();
let basePath = '';

export function useVersionMap(map: VersionMap): void {
  files = map.files;
  atlasByPicture = new Map(
    Object.entries(map.atlases).flatMap(([atlas, pictures]) => pictures.map((picture) => [picture, atlas] as const)),
  );
}

/** Where all files lie; empty for the page's own folder. */
export function useBasePath(path: string): void {
  basePath = path;
}

/** The address to fetch. Languages share most files, so the language's folder is left out where it has no copy. */
export function fileAddress(path: string): string {
  if (path.indexOf(':') > 0) return path;
  return basePath + (files[path] ?? files[path.replace(/^(cn|cht|en)\//, '')] ?? path);
}

export function atlasOf(picture: string): string | undefined {
  return atlasByPicture.get(picture);
}
