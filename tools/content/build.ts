// Builds the tables and texts of each language into `build/web/<language>/res/config`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { LocalisedConfigFields } from '#content/localisedConfigFields';
import { tables } from '#content/tables';
import { dictionary } from '#content/tables/dictionary';
import { contentHash, writeVersionPart } from '../build/versionMap';
import { packContent } from './archive';
import { codeTexts } from './codeTexts';
import { problemsIn } from './problems';
import { toTraditional } from './traditional';

const inCode = codeTexts('src');
const problems = problemsIn({ tables, dictionary, inCode });
if (problems.length > 0) {
  for (const problem of problems) console.error(problem);
  console.error(`${problems.length} mistakes in tables and texts.`);
  process.exit(1);
}

const content = { tables, textColumns: LocalisedConfigFields };
const entries = Object.entries(dictionary).map(([id, text]) => ({ id: Number(id), text }));
const files: Record<string, string | Uint8Array> = {
  'cn/res/config/config.zip': packContent(content, {
    language: 'cn',
    wording: (simplified) => simplified,
    dictionary: entries.map(({ id, text }) => ({ id, value: typeof text === 'string' ? text : text[0] })),
  }),
  'cht/res/config/config.zip': packContent(content, {
    language: 'cht',
    wording: toTraditional,
    dictionary: entries.map(({ id, text }) => ({
      id,
      value: typeof text === 'string' ? toTraditional(text) : text[1],
    })),
  }),
  // What the traditional game says instead of the simplified texts that stand in the code.
  'cht/res/config/texts.json': JSON.stringify(
    Object.fromEntries(
      inCode.map(({ text }) => [text, toTraditional(text)]).filter(([simplified, own]) => own !== simplified),
    ),
  ),
};

for (const [path, file] of Object.entries(files)) {
  const target = join('build/web', path);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, file);
}
writeVersionPart('content', {
  files: Object.fromEntries(Object.entries(files).map(([path, file]) => [path, contentHash(file)])),
});
