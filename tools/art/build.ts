/** Draws every picture of the game that changed, packs the atlases and writes them for the page. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { readdir, rm, stat } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { type Drawing, pathOf } from '#art/atlas';
import { contentHash, writeVersionPart } from '../build/versionMap';
import { missingPictures } from './check';
import { collectItems, drawn, type Item } from './collect';
import { draw, drawingsFolder, drawnFile, hashOf, isDrawn, keep, type Plan, planDrawing, readPixels } from './draw';
import { manifestFile, outputFolder } from './folders';
import { type ArtManifest, type BuiltItem, readManifest } from './manifest';
import { packAtlas } from './pack';

const DEFAULT_SCALE = 2;
const DEFAULT_QUALITY = 80;
/** Raise when the way of packing changes. */
const PACKING_VERSION = 4;

interface Work {
  key: string;
  item: Item;
  scale: number;
  quality: number;
  plans: { plan: Plan; drawing: Drawing }[];
  input: string;
}

/** Brings the built pictures up to date: all of them, or those of the items whose name begins with `only`. */
export async function buildArt(only = ''): Promise<void> {
  const start = performance.now();
  const before = await readManifest();
  const works = (await collectItems()).map(planItem).filter(({ key }) => key.startsWith(only));

  const changed = works.filter(
    ({ key, input }) =>
      before[key]?.input !== input || !before[key].files.every((name) => existsSync(join(outputFolder, name))),
  );
  const missing = new Map<string, Plan>();
  for (const { plan } of changed.flatMap(({ plans }) => plans)) if (!isDrawn(plan)) missing.set(plan.hash, plan);
  // Large ones first, so that no core is left alone with one at the end.
  const bySize = [...missing.values()].sort((a, b) => b.width * b.height - a.width * a.height);
  await runAll(bySize, draw);

  const built: ArtManifest = only ? { ...before } : {};
  for (const { key } of works) built[key] = before[key];
  await runAll(changed, async (work) => {
    built[work.key] = await write(work);
  });
  const items: ArtManifest = Object.fromEntries(Object.entries(built).sort(([a], [b]) => (a < b ? -1 : 1)));
  await keep(manifestFile, JSON.stringify(items, null, 1));
  writeVersionPart('art', versions(items));
  if (!only) {
    await removeOldFiles(items);
    await forgetOldDrawings(works);
  }

  const megabytes = Object.values(items).reduce((sum, { bytes }) => sum + bytes, 0) / 1e6;
  const seconds = (performance.now() - start) / 1000;
  console.log(
    `Pictures: ${missing.size} drawn, ${changed.length} of ${works.length} files written, ${megabytes.toFixed(1)} MB in all, ${seconds.toFixed(1)} s`,
  );
}

function planItem(item: Item): Work {
  const { scale = DEFAULT_SCALE, quality = DEFAULT_QUALITY, file } = item;
  const pictures =
    item.kind === 'atlas'
      ? Object.entries(item.pictures).map(([key, draws]) => ({ path: pathOf(item, key), draws }))
      : [item];
  const plans = pictures.map(({ path, draws }) => {
    const drawing = drawn(draws, path, file);
    return { plan: planDrawing(path, file, drawing, scale), drawing };
  });
  const details = plans.map(({ plan, drawing }) => [plan.path, plan.hash, drawing.borders, drawing.anchor]);
  const opaque = item.kind === 'picture' && item.opaque;
  return {
    key: item.kind === 'atlas' ? `${item.name}.json` : item.path,
    item,
    scale,
    quality,
    plans,
    input: hashOf(JSON.stringify([PACKING_VERSION, scale, quality, opaque, details])),
  };
}

async function write(work: Work): Promise<BuiltItem> {
  const files = work.item.kind === 'atlas' ? await atlasFiles(work) : await pictureFile(work, work.item);
  for (const [name, content] of files) await keep(join(outputFolder, name), content);
  return {
    input: work.input,
    version: contentHash(...files.values()),
    bytes: [...files.values()].reduce((sum, content) => sum + content.length, 0),
    scale: work.scale,
    files: [...files.keys()],
    pictures: work.plans.map(({ plan }) => plan.path),
  };
}

async function atlasFiles({ item, plans, scale, quality }: Work): Promise<Map<string, Buffer>> {
  const pictures = await Promise.all(
    plans.map(async ({ plan, drawing }) => ({
      path: plan.path,
      pixels: await readPixels(plan),
      borders: drawing.borders,
      anchor: drawing.anchor,
    })),
  );
  return packAtlas(item.kind === 'atlas' ? item.name : item.path, pictures, { scale, quality });
}

async function pictureFile({ plans, quality }: Work, item: Item & { kind: 'picture' }): Promise<Map<string, Buffer>> {
  const { width, height, data } = await readPixels(plans[0].plan);
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  const content = await (item.opaque ? image.removeAlpha() : image)
    .webp({ quality, alphaQuality: 80, effort: 5 })
    .toBuffer();
  return new Map([[item.path.replace(/\.\w+$/, '.webp'), content]]);
}

function versions(items: ArtManifest) {
  const files: Record<string, string> = {};
  const atlases: Record<string, string[]> = {};
  const scales: Record<string, number> = {};
  for (const [key, { files: names, version, pictures, scale }] of Object.entries(items)) {
    for (const name of names) files[`res/atlas/${name}`] = version;
    if (key.endsWith('.json')) atlases[`res/atlas/${names[0]}`] = pictures;
    else scales[key] = scale;
  }
  return { files, atlases, scales };
}

async function removeOldFiles(items: ArtManifest): Promise<void> {
  const wanted = new Set(Object.values(items).flatMap(({ files }) => files));
  for (const entry of await readdir(outputFolder, { recursive: true, withFileTypes: true })) {
    const path = join(entry.parentPath, entry.name);
    if (entry.isFile() && !wanted.has(path.slice(outputFolder.length + 1))) await rm(path);
  }
}

/** Drawings that nothing shows any more are kept a week, for who goes back to another state of the project. */
async function forgetOldDrawings(works: readonly Work[]): Promise<void> {
  const wanted = new Set(works.flatMap(({ plans }) => plans.map(({ plan }) => drawnFile(plan))));
  const limit = Date.now() - 7 * 24 * 3600 * 1000;
  for (const name of await readdir(drawingsFolder)) {
    const path = join(drawingsFolder, name);
    if (!wanted.has(path) && (await stat(path)).mtimeMs < limit) await rm(path);
  }
}

/** Runs the jobs side by side and tells every failure, not only the first. */
async function runAll<T>(jobs: readonly T[], run: (job: T) => Promise<void>): Promise<void> {
  const errors: Error[] = [];
  let next = 0;
  const worker = async () => {
    while (next < jobs.length) await run(jobs[next++]).catch((error: Error) => errors.push(error));
  };
  await Promise.all(Array.from({ length: availableParallelism() + 2 }, worker));
  if (errors.length > 0) throw new Error(errors.map(({ message }) => message).join('\n'));
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  if (process.env.UV_THREADPOOL_SIZE) {
    sharp.concurrency(1);
    try {
      await buildArt(process.argv[2]);
      // The game would show a gap.
      for (const { path, namedBy } of await missingPictures()) {
        console.error(`${path} is named by ${namedBy}, but nobody draws it.`);
        process.exitCode = 1;
      }
    } catch (error) {
      console.error((error as Error).message);
      process.exitCode = 1;
    }
  } else {
    // Drawing runs in Node's thread pool, whose size can only be set before the process starts.
    const env = { ...process.env, UV_THREADPOOL_SIZE: String(availableParallelism()) };
    const command = ['--import', 'tsx', ...process.argv.slice(1)];
    process.exitCode = spawnSync(process.execPath, command, { env, stdio: 'inherit' }).status ?? 1;
  }
}
