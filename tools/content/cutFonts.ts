// Cuts the font files down to the characters that the game shows and players type: npx tsx tools/content/cutFonts.ts
// The full fonts (210 MB) are fetched into the build folder when they are missing; the project doesn't depend on them.
import { execFileSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { editionCharacters, type FontCharacters } from './fontCharacters';

const packages = {
  letters: '@expo-google-fonts/chiron-goround-tc@0.4.2',
  marks: '@expo-google-fonts/m-plus-rounded-1c@0.4.2',
  cutter: 'subset-font@2.9.0',
};
const letters = 'chiron-goround-tc';
const marks = 'm-plus-rounded-1c';
const weights = {
  500: { letters: '500Medium/ChironGoRoundTC_500Medium.ttf', marks: '500Medium/MPLUSRounded1c_500Medium.ttf' },
  900: { letters: '900Black/ChironGoRoundTC_900Black.ttf', marks: '900Black/MPLUSRounded1c_900Black.ttf' },
};

/** These stand in the middle of their cell in the main font, as traditional texts have them; simplified ones don't. */
const SIMPLIFIED_MARKS = '，。、';

const fetched = resolve('build/cache/fonts');
const target = 'art/fonts';

type Cut = (font: Buffer, characters: string, options: { targetFormat: 'woff2' }) => Promise<Buffer>;

if (!existsSync(`${fetched}/node_modules`)) {
  console.log('Fetching the full fonts ...');
  mkdirSync(fetched, { recursive: true });
  writeFileSync(`${fetched}/package.json`, '{ "private": true }');
  execFileSync('npm', ['install', '--no-audit', '--no-fund', ...Object.values(packages)], { cwd: fetched });
}
const { default: cut } = (await import(pathToFileURL(`${fetched}/node_modules/subset-font/index.js`).href)) as {
  default: Cut;
};

rmSync(target, { recursive: true, force: true });
mkdirSync(target, { recursive: true });
const editions = editionCharacters();
await Promise.all(Object.entries(editions).flatMap(([language, characters]) => cutEdition(language, characters)));
writeFileSync(`${target}/characters.json`, `${JSON.stringify(editions, null, 2)}\n`);
for (const font of [letters, marks]) copyFileSync(`${packageFolder(font)}/LICENSE_FONT`, `art/licenses/${font}.txt`);

function cutEdition(language: string, { first, later }: FontCharacters): Promise<void>[] {
  return Object.entries(weights).flatMap(([weight, files]) => [
    cutFile(letters, files.letters, first, `${language}-${weight}`),
    cutFile(letters, files.letters, later, `${language}-${weight}-later`),
    ...(language === 'cn' ? [cutFile(marks, files.marks, SIMPLIFIED_MARKS, `cn-${weight}-marks`)] : []),
  ]);
}

async function cutFile(font: string, file: string, characters: string, name: string): Promise<void> {
  const full = readFileSync(`${packageFolder(font)}/${file}`);
  const cutDown = await cut(full, characters, { targetFormat: 'woff2' });
  writeFileSync(`${target}/${name}.woff2`, cutDown);
  console.log(`${name}: ${characters.length} characters, ${Math.round(cutDown.length / 1024)} KB`);
}

function packageFolder(font: string): string {
  return `${fetched}/node_modules/@expo-google-fonts/${font}`;
}
