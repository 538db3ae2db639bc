// Builds the tables and texts of each language into `build/web/<language>/res/config`, and puts the fonts beside them.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { LocalisedConfigFields } from '#content/localisedConfigFields';
import { tables } from '#content/tables';
import { dictionary } from '#content/tables/dictionary';
import { contentHash, writeVersionPart } from '../build/versionMap';
import { packContent } from './archive';
import { unknownNumbers } from './checks/codeNumbers';
import { missingCharacters } from './checks/fonts';
import { brokenReferences } from './checks/references';
import { brokenRewards } from './checks/rewards';
import { brokenTexts } from './checks/texts';
import { codeTexts, sourceFiles } from './codeTexts';
import { withPlaces } from './places';
import { toTraditional } from './traditional';

const sources = sourceFiles();
const mistakes = [
  ...brokenReferences(tables),
  ...brokenRewards(tables),
  ...brokenTexts(tables, dictionary),
  ...sources.flatMap((source) => unknownNumbers(source, tables)),
  ...missingCharacters(),
];
if (mistakes.length > 0) {
  console.error([...mistakes, `${mistakes.length} mistakes in tables and texts.`].join('\n'));
  process.exit(1);
}

const content = { tables: withPlaces(tables), textColumns: LocalisedConfigFields };
const entries = Object.entries(dictionary).map(([id, text]) => ({
  id: Number(id),
  pair: typeof text === 'string' ? ([text, toTraditional(text)] as const) : text,
}));
const wordings = sources.flatMap(codeTexts).map(({ text }) => [text, toTraditional(text)] as const);

write({
  'cn/res/config/config.zip': packContent(content, {
    language: 'cn',
    wording: (simplified) => simplified,
    dictionary: entries.map(({ id, pair: [value] }) => ({ id, value })),
  }),
  'cht/res/config/config.zip': packContent(content, {
    language: 'cht',
    wording: toTraditional,
    dictionary: entries.map(({ id, pair: [, value] }) => ({ id, value })),
  }),
  // What the traditional game says instead of the simplified texts that stand in the code.
  'cht/res/config/texts.json': JSON.stringify(
    Object.fromEntries(wordings.filter(([simplified, traditional]) => traditional !== simplified)),
  ),
  ...fontFiles(),
});

function fontFiles(): Record<string, Uint8Array> {
  const fonts = readdirSync('art/fonts').filter((file) => /\.(woff2|txt)$/.test(file));
  return Object.fromEntries(fonts.map((file) => [`res/fonts/${file}`, readFileSync(join('art/fonts', file))]));
}

function write(files: Record<string, string | Uint8Array>): void {
  for (const [path, file] of Object.entries(files)) {
    const target = join('build/web', path);
    mkdirSync(dirname(target), { recursive: true });
    writeFileSync(target, file);
  }
  writeVersionPart('content', {
    files: Object.fromEntries(Object.entries(files).map(([path, file]) => [path, contentHash(file)])),
  });
}
