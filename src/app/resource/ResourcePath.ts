import { LanguagePath } from '#app/language/LanguagePath';
import { formatAtlasUrl } from './formatPath';

/** Builds paths from the names that the configuration tables give. */
export const ResourcePath = {
  /** A picture by its name and folder, for example `stage3/bigIcon/`; without a folder there is no picture. */
  getImgUrl(name: string | number, folder: string): string | undefined {
    if (folder === '' || folder.startsWith('/')) return undefined;
    return formatAtlasUrl(`${withoutSlash(folder)}/${name}`);
  },

  getRoomJson(name: string, folder: string): string {
    return formatAtlasUrl(`${withoutSlash(folder)}/${name}`);
  },

  /** An animation file; the label picks one of the animations in it. */
  getEffectUrl(name: string, label?: string | null): string {
    const file = `skin/effect_${LanguagePath.lan}/${name}`;
    return label ? `${file}#${label}` : file;
  },
};

function withoutSlash(folder: string): string {
  return folder.endsWith('/') ? folder.slice(0, -1) : folder;
}
