import type { FontFile } from '#engine';
import { LanguageCode, LanguagePath } from './LanguagePath';

const files = import.meta.glob<string>('/art/fonts/*.woff2', { query: '?url', import: 'default', eager: true });

/** Commas and stops stand at the foot of their cell in simplified texts, in the middle in traditional ones. */
const SIMPLIFIED_MARKS = 'U+3001-3002,U+FF0C';

const CHARACTERS = 'U+4E00-9FFF';

const { lan_cn, lan_cht } = LanguageCode;
const isSimplified = () => LanguagePath.lan === lan_cn;
const edition = () => (isSimplified() ? lan_cn : lan_cht);

const bothWeights = (part: string, unicodeRange?: string, from = edition()): FontFile[] =>
  ['900', '500'].map((weight) => ({
    family: from === edition() ? 'Zh' : 'ZhOther',
    url: files[`/art/fonts/${from}-${weight}${part}.woff2`],
    weight,
    unicodeRange,
  }));

/** The letters of the first screens. */
export function firstFonts(): FontFile[] {
  const marks = isSimplified() ? bothWeights('-marks', SIMPLIFIED_MARKS) : [];
  return [...bothWeights(''), ...marks];
}

/** All other characters that the game shows or a player may type. */
export const laterFonts = (): FontFile[] => bothWeights('-later');

/** For names and notes of players who write the other script. */
export const otherFonts = (): FontFile[] =>
  ['-later', ''].flatMap((part) => bothWeights(part, CHARACTERS, isSimplified() ? lan_cht : lan_cn));
