// Builds the tables and texts of each language into `build/web/<language>/res/config`, and copies fonts and licences.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { TextId } from '#app/language/TextId';
import { firstTables } from '#content/firstTables';
import { LocalisedConfigFields } from '#content/localisedConfigFields';
import { tables } from '#content/tables';
import { dictionary } from '#content/tables/dictionary';
import { contentHash, writeVersionPart } from '../build/versionMap';
import { type AnyTables, type Edition, packContent } from './archive';
import { unknownNumbers } from './checks/codeNumbers';
import { missingCharacters } from './checks/fonts';
import { repeatedNumbers, unkeptNumbers, wrongNumbers } from './checks/numbers';
import { brokenReferences } from './checks/references';
import { brokenRewards } from './checks/rewards';
import { deadEnds } from './checks/roads';
import { wrongNames } from './checks/textNames';
import { brokenTexts } from './checks/texts';
import { codeTexts, sourceFiles } from './codeTexts';
import { withPlaces } from './places';
import { serverTexts } from './serverTexts';
import { toTraditional } from './traditional';

const sources = sourceFiles();
const mistakes = [
  ...unkeptNumbers(),
  ...repeatedNumbers(tables),
  ...wrongNumbers(tables),
  ...brokenReferences(tables),
  ...brokenRewards(tables),
  ...deadEnds(tables),
  ...brokenTexts(tables, dictionary),
  ...wrongNames(TextId, dictionary),
  ...sources.flatMap((source) => unknownNumbers(source, tables)),
  ...missingCharacters(),
];
if (mistakes.length > 0) {
  console.error([...mistakes, `${mistakes.length} mistakes in tables and texts.`].join('\n'));
  process.exit(1);
}

const entries = Object.entries(dictionary).map(([id, text]) => ({
  id: Number(id),
  pair: typeof text === 'string' ? ([text, toTraditional(text)] as const) : text,
}));
const traditionalOf = (texts: readonly string[]) =>
  Object.fromEntries(
    texts.map((text) => [text, toTraditional(text)]).filter(([text, traditional]) => traditional !== text),
  );

const all: AnyTables = withPlaces(tables);
const isFirst = (name: string) => (firstTables as readonly string[]).includes(name);

/** The tables that the home needs, and those that come when it stands. */
function archives(language: string, wording: Edition['wording'], dictionary: Edition['dictionary']) {
  const pack = (wanted: (name: string) => boolean, edition: Edition) => {
    const chosen = Object.fromEntries(Object.entries(all).filter(([name]) => wanted(name)));
    return packContent({ tables: chosen, textColumns: LocalisedConfigFields }, edition);
  };
  return {
    [`${language}/res/config/config.zip`]: pack(isFirst, { language, wording, dictionary }),
    [`${language}/res/config/later.zip`]: pack((name) => !isFirst(name), { language, wording }),
  };
}

write({
  ...archives(
    'cn',
    (simplified) => simplified,
    entries.map(({ id, pair: [value] }) => ({ id, value })),
  ),
  ...archives(
    'cht',
    toTraditional,
    entries.map(({ id, pair: [, value] }) => ({ id, value })),
  ),
  // What the traditional game says instead of the simplified texts that stand in the code and that the server sends.
  'cht/res/config/texts.json': JSON.stringify({
    written: traditionalOf(sources.flatMap(codeTexts).map(({ text }) => text)),
    spoken: traditionalOf(serverTexts()),
  }),
  ...filesIn('art/fonts', '.woff2', 'res/fonts'),
  // Of the fonts, and of the icons in the pictures.
  ...filesIn('art/licenses', '.txt', 'licenses'),
});

function filesIn(folder: string, ending: string, target: string): Record<string, Uint8Array> {
  const files = readdirSync(folder).filter((file) => file.endsWith(ending));
  return Object.fromEntries(files.map((file) => [`${target}/${file}`, readFileSync(join(folder, file))]));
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
