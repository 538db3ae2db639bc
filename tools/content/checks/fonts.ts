import { existsSync, readFileSync } from 'node:fs';
import { editionCharacters, type FontCharacters } from '../fontCharacters';

const cutFiles = 'art/fonts/characters.json';

/** Characters that the game shows and no font file has. */
export function missingCharacters(): string[] {
  if (!existsSync(cutFiles)) return [`${cutFiles} is missing: run npx tsx tools/content/cutFonts.ts.`];
  const cut = JSON.parse(readFileSync(cutFiles, 'utf8')) as Record<string, FontCharacters>;
  return Object.entries(editionCharacters()).flatMap(([language, { first, later }]) => {
    const known = new Set(`${cut[language]?.first}${cut[language]?.later}`);
    const missing = [...first, ...later].filter((character) => !known.has(character));
    if (missing.length === 0) return [];
    return [`The ${language} fonts lack ${missing.join('')}: run npx tsx tools/content/cutFonts.ts.`];
  });
}
