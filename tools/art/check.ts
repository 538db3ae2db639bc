import { namedPictures } from '#art/usage';
import { tablePictures } from '#content/pictures';
import { readManifest } from './manifest';

export interface MissingPicture {
  path: string;
  /** The file or the row that names it. */
  namedBy: string;
}

/** Every picture that a layout, the code or a table names but the last build doesn't have. */
export async function missingPictures(): Promise<MissingPicture[]> {
  const drawn = new Set(Object.values(await readManifest()).flatMap(({ pictures }) => pictures));
  const named = new Map(namedPictures());
  for (const { path, place } of tablePictures()) if (!named.has(path)) named.set(path, place);
  return [...named].filter(([path]) => !drawn.has(path)).map(([path, namedBy]) => ({ path, namedBy }));
}
