/** Draws every picture of the game that changed, packs the atlases and writes them for the page. */
import { existsSync } from 'node:fs';
import { readdir, rm, stat } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { builtPicture } from '#app/resource/builtPicture';
import { RES_COMMON, RES_GUIDE_WELCOME, RES_LOADING, RES_PRELOAD } from '#app/resource/resourceLists';
import { type Drawing, pathOf } from '#art/atlas';
import { piecesIn } from '#art/kit/piece';
import { writeVersionPart } from '../build/versionMap';
import { missingPictures } from './check';
import { collectItems, drawn, type Item } from './collect';
import { drawingsFolder, drawnFile, hashOf, isDrawn, keep, type Plan, planDrawing, readPixels } from './draw';
import { Drawers } from './drawers';
import { manifestFile, outputFolder } from './folders';
import { type ArtManifest, type BuiltItem, readManifest } from './manifest';
import { packAtlas } from './pack';

const DEFAULT_SCALE = 2;
const DEFAULT_QUALITY = { atlas: 78, picture: 80 };
/** Raise when the way of packing changes. */
const PACKING_VERSION = 5;
/** Enough to tell the versions of one file apart. Every player waits for the list of all. */
const VERSION_DIGITS = 6;
/** How often is noted what is done, for the build after one that was stopped. */
const KEEPING_MS = 5000;
/** Drawn first: what everybody sees who opens the game. */
const opening = new Set([...RES_PRELOAD, ...RES_LOADING, ...RES_COMMON, ...RES_GUIDE_WELCOME]);

interface PlannedPicture {
  plan: Plan;
  drawing: Drawing;
}

interface Work {
  key: string;
  item: Item;
  scale: number;
  quality: number;
  plans: PlannedPicture[];
  input: string;
  /** The files it has in any case; an atlas may need more. */
  files: string[];
}

/** Brings the built pictures up to date: all of them, or those of the items whose name begins with `only`. */
async function buildArt(only = ''): Promise<void> {
  const start = performance.now();
  const before = await readManifest();
  const works = (await collectItems()).map(planItem).filter(({ key }) => key.startsWith(only));

  const changed = works.filter(
    ({ key, input, files }) =>
      before[key]?.input !== input ||
      ![...files, ...before[key].files].every((name) => existsSync(join(outputFolder, name))),
  );
  const built: ArtManifest = only ? { ...before } : {};
  for (const work of works) built[work.key] = changed.includes(work) ? planned(work) : before[work.key];
  // From here on the game can run. Whoever asks for a changed file waits for the new one. What isn't known
  // from the last build stays: one that runs beside this one may have drawn it just now, and wouldn't do so again.
  const old = changed.filter(({ key }) => key in before);
  for (const name of old.flatMap(({ files }) => files)) await rm(join(outputFolder, name), { force: true });
  writeVersionPart('art', versions(built));
  process.send?.('planned');

  let kept = Date.now();
  const drawings = await drawAll(changed, async (work) => {
    built[work.key] = await write(work);
    if (Date.now() < kept + KEEPING_MS) return;
    kept = Date.now();
    await keepManifest(built);
  });
  const items = await keepManifest(built);
  writeVersionPart('art', versions(items));
  if (!only) {
    await removeOldFiles(items);
    await forgetOldDrawings(works);
  }

  const megabytes = Object.values(items).reduce((sum, { bytes }) => sum + bytes, 0) / 1e6;
  const seconds = (performance.now() - start) / 1000;
  console.log(
    `Pictures: ${drawings} drawn, ${changed.length} of ${works.length} files written, ${megabytes.toFixed(1)} MB in all, ${seconds.toFixed(1)} s`,
  );
}

/** In the order of their names, and without what isn't drawn yet. */
async function keepManifest(built: ArtManifest): Promise<ArtManifest> {
  const done = Object.entries(built).filter(([, { bytes }]) => bytes > 0);
  const items: ArtManifest = Object.fromEntries(done.sort(([a], [b]) => (a < b ? -1 : 1)));
  await keep(manifestFile, JSON.stringify(items, null, 1));
  return items;
}

/** Draws and writes the items, next always the one that the running game asks for. Tells how many pictures were new. */
async function drawAll(works: readonly Work[], finish: (work: Work) => Promise<void>): Promise<number> {
  const queue = works
    .map((work) => ({ work, open: together(work.plans), left: work.plans.length }))
    .sort((a, b) => Number(opening.has(b.work.key)) - Number(opening.has(a.work.key)));
  process.on('message', (file: string) => {
    const asked = queue.findIndex(({ work }) => work.files.includes(file));
    if (asked > 0) queue.unshift(...queue.splice(asked, 1));
  });
  const drawers = new Drawers();
  const drawings = new Map<string, Promise<void>>();
  function* jobs() {
    for (let item = queue[0]; item; item = queue[0]) {
      const plans = item.open.pop()!.map(({ plan }) => plan);
      if (item.open.length === 0) queue.shift();
      yield async () => {
        const missing = plans.filter((plan) => !drawings.has(plan.hash) && !isDrawn(plan));
        const drawing = missing.length > 0 && drawers.draw(missing);
        if (drawing) for (const { hash } of missing) drawings.set(hash, drawing);
        await Promise.all(plans.map(({ hash }) => drawings.get(hash)));
        item.left -= plans.length;
        if (item.left === 0) await finish(item.work);
      };
    }
  }
  await runAll(jobs()).finally(() => drawers.end());
  return drawings.size;
}

/** Pictures that share a piece, to be drawn by whoever has drawn it; all others are drawn each by itself. */
function together(pictures: readonly PlannedPicture[]): PlannedPicture[][] {
  const groups = new Map<string, PlannedPicture[]>();
  for (const picture of pictures) {
    const shared = [...piecesIn(picture.plan.svg)].find(([, piece]) => piece.shared);
    const key = shared?.[0] ?? picture.plan.path;
    groups.set(key, [...(groups.get(key) ?? []), picture]);
  }
  return [...groups.values()];
}

function planItem(item: Item): Work {
  const { scale = DEFAULT_SCALE, quality = DEFAULT_QUALITY[item.kind], file } = item;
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
  const files = item.kind === 'atlas' ? [`${item.name}.json`, `${item.name}.webp`] : [builtPicture(item.path)];
  return {
    key: item.kind === 'atlas' ? `${item.name}.json` : item.path,
    files,
    item,
    scale,
    quality,
    plans,
    input: hashOf(JSON.stringify([PACKING_VERSION, scale, quality, opaque, details])),
  };
}

const planned = ({ input, scale, files, plans }: Work): BuiltItem => ({
  input,
  bytes: 0,
  scale,
  files,
  pictures: plans.map(({ plan }) => plan.path),
});

async function write(work: Work): Promise<BuiltItem> {
  const files = work.item.kind === 'atlas' ? await atlasFiles(work) : await pictureFile(work, work.files[0]);
  // The first one last: whoever finds it finds the others, too.
  for (const [name, content] of [...files].reverse()) await keep(join(outputFolder, name), content);
  const bytes = [...files.values()].reduce((sum, content) => sum + content.length, 0);
  return { ...planned(work), bytes, files: [...files.keys()] };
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

async function pictureFile({ plans, quality, item }: Work, name: string): Promise<Map<string, Buffer>> {
  const { width, height, data } = await readPixels(plans[0].plan);
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  const plain = item.kind === 'picture' && item.opaque ? image.removeAlpha() : image;
  const isJpeg = name.endsWith('.jpg');
  const coded = isJpeg ? plain.jpeg({ quality }) : plain.webp({ quality, alphaQuality: 80, effort: 5 });
  return new Map([[name, await coded.toBuffer()]]);
}

function versions(items: ArtManifest) {
  const files: Record<string, string> = {};
  const atlases: Record<string, string[]> = {};
  const scales: Record<string, number> = {};
  for (const [key, { files: names, input, pictures, scale }] of Object.entries(items)) {
    for (const name of names) files[`res/atlas/${name}`] = input.slice(0, VERSION_DIGITS);
    if (key.endsWith('.json')) atlases[`res/atlas/${names[0]}`] = pictures;
    else scales[key] = scale;
  }
  return { files, atlases, scales: byFolder(scales) };
}

/** Most pictures of a folder have one scale, which stands there once: every player waits for this list. */
function byFolder(scales: Readonly<Record<string, number>>): Record<string, number> {
  const short: Record<string, number> = {};
  for (const [path, scale] of Object.entries(scales)) {
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    short[folder] ??= scale;
    if (short[folder] !== scale) short[path] = scale;
  }
  return short;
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
async function runAll(jobs: Iterable<() => Promise<void>>): Promise<void> {
  const errors = new Set<string>();
  const worker = async () => {
    for (const job of jobs) await job().catch(({ message }: Error) => errors.add(message));
  };
  await Promise.all(Array.from({ length: availableParallelism() + 2 }, worker));
  if (errors.size > 0) throw new Error([...errors].join('\n'));
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  sharp.concurrency(1);
  process.on('disconnect', () => process.exit());
  const only = process.argv[2];
  try {
    await buildArt(only);
    // The game would show a gap. Whoever builds a part knows that the rest may be missing.
    for (const { path, namedBy } of only ? [] : await missingPictures()) {
      console.error(`${path} is named by ${namedBy}, but nobody draws it.`);
      process.exitCode = 1;
    }
  } catch (error) {
    console.error((error as Error).message);
    process.exitCode = 1;
  }
  // The line to the game would keep the process.
  if (process.connected) process.disconnect();
}
