import type { FontFile } from '#engine';
import { LanguageCode, LanguagePath } from './LanguagePath';

const files = import.meta.glob<string>('/art/fonts/*.woff2', { query: '?url', import: 'default', eager: true });

/** Commas and stops stand at the foot of their cell in simplified texts, in the middle in traditional ones. */
const SIMPLIFIED_MARKS = 'U+3001-3002,U+FF0C';

const edition = () => (LanguagePath.lan === LanguageCode.lan_cn ? LanguageCode.lan_cn : LanguageCode.lan_cht);

const bothWeights = (part: string, unicodeRange?: string): FontFile[] =>
  ['900', '500'].map((weight) => ({
    family: 'Zh',
    url: files[`/art/fonts/${edition()}-${weight}${part}.woff2`],
    weight,
    unicodeRange,
  }));

/** The letters of the first screens. */
export function firstFonts(): FontFile[] {
  const marks = edition() === LanguageCode.lan_cn ? bothWeights('-marks', SIMPLIFIED_MARKS) : [];
  return [...bothWeights(''), ...marks];
}

/** All other characters that the game shows or a player may type. */
export const laterFonts = (): FontFile[] => bothWeights('-later');
