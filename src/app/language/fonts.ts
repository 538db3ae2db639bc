import { type FontFile, loadFonts } from '#engine';
import { LanguageCode, LanguagePath } from './LanguagePath';

const files = import.meta.glob<string>('/art/fonts/*.woff2', { query: '?url', import: 'default', eager: true });

/** Commas and stops stand at the foot of their cell in simplified texts, in the middle in traditional ones. */
const SIMPLIFIED_MARKS = 'U+3001-3002,U+FF0C';

/** The letters of the first screens. */
export function loadFirstFonts(): Promise<void> {
  const marks = edition() === LanguageCode.lan_cn ? both('-marks', SIMPLIFIED_MARKS) : [];
  return loadFonts([...both(''), ...marks]);
}

/** All other characters that the game shows or a player may type. */
export function loadLaterFonts(): Promise<void> {
  return loadFonts(both('-later'));
}

const edition = () => (LanguagePath.lan === LanguageCode.lan_cn ? LanguageCode.lan_cn : LanguageCode.lan_cht);

const both = (part: string, unicodeRange?: string): FontFile[] =>
  ['500', '900'].map((weight) => ({
    family: 'Zh',
    url: files[`/art/fonts/${edition()}-${weight}${part}.woff2`],
    weight,
    unicodeRange,
  }));
