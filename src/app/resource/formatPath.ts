import { LanguagePath } from '#app/language/LanguagePath';

/** Whether a path is empty, a full address, or already leads into the running language's folders. */
export function checkIsFormat(path: string): boolean {
  return path === '' || path.indexOf(':') > 0 || path.includes('skin/effect_') || path.includes(LanguagePath.resUrl);
}

/** A picture or an atlas, named by folder and file, in the running language's folder. */
export function formatAtlasUrl(path: string): string {
  return formatResource(path, LanguagePath.atlasUrl);
}

/** Any other file of the running language. */
export function formatUrl(path: string): string {
  return formatResource(path, LanguagePath.resUrl);
}

function formatResource(path: string, base: string): string {
  if (checkIsFormat(path)) return path;
  if (path.includes('.ani')) return path.replaceAll('skin/effect', `skin/effect_${LanguagePath.lan}`);
  return base + path;
}
