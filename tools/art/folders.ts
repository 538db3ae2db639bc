import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const projectFolder = resolve(fileURLToPath(import.meta.url), '../../..');
export const picturesFolder = join(projectFolder, 'art/pictures');
/** Drawn pictures, kept by the hash of what they show. Can be deleted at any time. */
export const cacheFolder = join(projectFolder, 'build/cache/art');
/** What the page loads. */
export const outputFolder = join(projectFolder, 'build/web/res/atlas');
/** What was built under which name: read by the step that writes the version map. */
export const manifestFile = join(projectFolder, 'build/art.json');
