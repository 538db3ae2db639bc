// Makes every sound of the game that changed and writes it for the page, in as many processes as there are cores.
import { fork } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { SoundFile } from '#art/sounds/sound';
import { contentHash, writeVersionPart, writeWhole } from '../build/versionMap';
import { encode } from './encode';
import { namedSounds } from './namedSounds';

const sourceFolder = 'art/sounds';
const outputFolder = 'build/web/music';
const cacheFolder = 'build/cache/sounds';

interface Task {
  /** The file that makes it, and where among what that file makes. */
  source: string;
  index: number;
  /** Where the finished sound is kept, by everything that it is made of. */
  cached: string;
}

/** Given to the processes that the build starts: they wait for what they shall make. */
const MAKER = '--maker';
if (process.argv.includes(MAKER)) process.on('message', async (task: Task) => process.send!(await make(task)));
else await build();

async function build(): Promise<void> {
  const begun = performance.now();
  for (const folder of [outputFolder, cacheFolder]) mkdirSync(folder, { recursive: true });
  const sounds = await collectSounds();
  const missing = sounds.filter(({ task }) => !existsSync(task.cached)).map(({ task }) => task);
  await makeAll(missing);

  const files: Record<string, string> = {};
  for (const { name, task } of sounds) {
    const file = join(outputFolder, name);
    copyFileSync(task.cached, file);
    files[`music/${name}`] = contentHash(readFileSync(file));
  }
  writeVersionPart('sounds', { files });
  removeOthers(outputFolder, (file) => sounds.some(({ name }) => name === file));
  removeOthers(cacheFolder, (file) => sounds.some(({ task }) => task.cached.endsWith(file)));
  const seconds = ((performance.now() - begun) / 1000).toFixed(1);
  console.log(`Sounds: ${missing.length} of ${sounds.length} made, ${seconds} s`);

  const silent = namedSounds().filter(({ sound }) => !(`music/${sound}` in files));
  for (const { sound, namedBy } of silent) console.error(`${sound} is named by ${namedBy}, but nobody makes it.`);
  if (silent.length > 0) process.exit(1);
}

/** What the files in the folders of sounds export; all else beside them is shared, and a change there makes all anew. */
async function collectSounds(): Promise<{ name: string; task: Task }[]> {
  const shared = contentHash(...sourcesIn('.'), ...sourcesIn('synth'), readFileSync('tools/sound/encode.ts'));
  const files = ['music', 'effects'].flatMap((folder) =>
    readdirSync(join(sourceFolder, folder)).map((file) => join(sourceFolder, folder, file)),
  );
  const found = await Promise.all(
    files.map(async (source) => {
      const hash = contentHash(shared, readFileSync(source));
      return (await soundsOf(source)).map(({ name }, index) => {
        const cached = join(cacheFolder, `${hash}-${name}`);
        return { name, task: { source, index, cached } };
      });
    }),
  );
  return found.flat();
}

async function soundsOf(source: string): Promise<readonly SoundFile[]> {
  return [(await import(`../../${source}`)).default].flat();
}

function sourcesIn(folder: string): Uint8Array[] {
  const entries = readdirSync(join(sourceFolder, folder), { withFileTypes: true });
  return entries.filter((entry) => entry.isFile()).map(({ name }) => readFileSync(join(sourceFolder, folder, name)));
}

async function make({ source, index, cached }: Task): Promise<string> {
  const sounds = await soundsOf(source);
  // What a full disk cuts short would be taken for the sound ever after.
  writeWhole(cached, await encode(sounds[index]!));
  return cached;
}

async function makeAll(tasks: readonly Task[]): Promise<void> {
  // Music takes longest: it comes first, so that no core is left alone with it at the end.
  const waiting = [...tasks].sort(
    (a, b) => Number(b.source.includes('/music/')) - Number(a.source.includes('/music/')),
  );
  const makers = Array.from({ length: Math.min(availableParallelism(), waiting.length) }, async () => {
    const maker = fork(fileURLToPath(import.meta.url), [MAKER]);
    for (let task = waiting.shift(); task; task = waiting.shift()) {
      maker.send(task);
      await new Promise<void>((done, fail) => {
        maker.once('message', () => done());
        maker.once('exit', () => fail(new Error('A sound could not be made.')));
      });
      maker.removeAllListeners();
    }
    maker.disconnect();
  });
  await Promise.all(makers);
}

function removeOthers(folder: string, isWanted: (file: string) => boolean): void {
  for (const file of readdirSync(folder)) if (!isWanted(file)) rmSync(join(folder, file));
}
