import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { Drawing } from '#art/atlas';
import { type Piece, pieces } from '#art/kit/piece';
import { svgDocument } from '#art/kit/svg';
import { cacheFolder } from './folders';

/** Small pictures are drawn larger and reduced, which is smoother than the renderer's own edges. */
const OVERSIZE = 1.5;
/** From so many pixels on the difference can't be seen any more, only waited for. */
const LARGE = 40_000;
/** What is made to fill its picture may be half as large at first. */
const FILLING = 2;
/** Opacity, of 255, that counts as drawn: the ends of a shadow don't. */
const SEEN = 8;
/** Raise when the way of drawing changes, so that kept pictures are drawn again. */
const DRAWING_VERSION = 1;

const TRANSPARENT = { r: 0, g: 0, b: 0, alpha: 0 };

export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue, opacity. */
  data: Buffer;
}

export interface Plan {
  path: string;
  file: string;
  width: number;
  height: number;
  svg: string;
  hash: string;
  fills?: Drawing['fills'];
}

export const hashOf = (...parts: (string | Buffer)[]): string => {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part).update('\0');
  return hash.digest('hex').slice(0, 16);
};

export function planDrawing(path: string, file: string, drawing: Drawing, scale: number): Plan {
  const width = Math.max(1, Math.round(drawing.width * scale));
  const height = Math.max(1, Math.round(drawing.height * scale));
  const { fills } = drawing;
  const oversize = fills ? FILLING : width * height > LARGE ? 1 : OVERSIZE;
  const svg = svgDocument(drawing.width, drawing.height, drawing.svg, scale * oversize);
  const hash = hashOf(
    String(DRAWING_VERSION),
    `${width}x${height}${fills ? ` filled ${SEEN}${fills === true ? '' : fills}` : ''}`,
    svg,
  );
  return { path, file, width, height, svg, hash, fills };
}

export const drawingsFolder = join(cacheFolder, 'pictures');
export const drawnFile = (plan: Plan) => join(drawingsFolder, `${plan.hash}.png`);

export const isDrawn = (plan: Plan) => existsSync(drawnFile(plan));

export async function draw(plan: Plan): Promise<void> {
  try {
    const svg = Buffer.from(await withPictures(plan.svg));
    const large = await sharp(svg, { unlimited: true, limitInputPixels: false })
      .ensureAlpha()
      .raw()
      .toBuffer({ resolveWithObject: true });
    const { width, height } = large.info;
    const small = sharp(large.data, { raw: { width, height, channels: 4 }, limitInputPixels: false });
    if (plan.fills) small.trim({ background: TRANSPARENT, threshold: SEEN });
    const fit = plan.fills ? 'contain' : 'fill';
    const position = plan.fills === 'below' ? 'bottom' : 'centre';
    small.resize(plan.width, plan.height, { kernel: 'lanczos3', fit, position, background: TRANSPARENT });
    await keep(drawnFile(plan), await small.png({ compressionLevel: 3 }).toBuffer());
  } catch (error) {
    throw new Error(`${plan.path} (${plan.file}) can't be drawn: ${(error as Error).message}`, { cause: error });
  }
}

export async function readPixels(plan: Plan): Promise<Pixels> {
  const { data, info } = await sharp(drawnFile(plan), { limitInputPixels: false })
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}

/** Writes in one step, so that a build that is stopped, or two at once, leave no half files. */
export async function keep(file: string, content: Buffer | string): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  await writeFile(draft, content);
  await rename(draft, file);
}

// --- icons

interface IconSet {
  icons: Record<string, { body: string } | undefined>;
}

let iconSet: Promise<IconSet> | undefined;

async function iconBody(name: string): Promise<string> {
  iconSet ??= readFile(createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8').then(
    (text) => JSON.parse(text) as IconSet,
  );
  const icon = (await iconSet).icons[name];
  if (!icon) throw new Error(`there is no icon "${name}"`);
  return icon.body;
}

const iconPixels = new Map<string, Promise<string>>();

/** The icon's picture as a data address, as wide as it is needed. */
function iconAddress(name: string, width: number): Promise<string> {
  const key = `${name}-${width}`;
  let address = iconPixels.get(key);
  if (!address) {
    address = drawIcon(name, width);
    iconPixels.set(key, address);
  }
  return address;
}

async function drawIcon(name: string, width: number): Promise<string> {
  const file = join(cacheFolder, 'icons', `${name}-${width}.png`);
  if (!existsSync(file)) {
    const small = sharp(await largeIcon(name, Math.max(256, 2 ** Math.ceil(Math.log2(width * 2)))));
    await keep(file, await small.resize(width, width, { kernel: 'lanczos3' }).png({ compressionLevel: 3 }).toBuffer());
  }
  return `data:image/png;base64,${(await readFile(file)).toString('base64')}`;
}

const largeIcons = new Map<string, Promise<Buffer>>();

/** Few sizes, each drawn once: all others are made from them. */
function largeIcon(name: string, size: number): Promise<Buffer> {
  const key = `${name}-${size}`;
  const drawn =
    largeIcons.get(key) ??
    iconBody(name).then((body) => {
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${size}" height="${size}" viewBox="0 0 32 32">${body}</svg>`;
      return sharp(Buffer.from(svg)).png({ compressionLevel: 1 }).toBuffer();
    });
  largeIcons.set(key, drawn);
  return drawn;
}

const sharedPieces = new Map<string, Promise<string>>();

/** A part of a large picture as a data address, in as many pixels as it has there. */
function pieceAddress(name: string, pixelsPerUnit: number): Promise<string> {
  const piece = pieces.get(name);
  if (!piece) throw new Error(`there is no piece "${name}"`);
  const key = `${name}-${pixelsPerUnit}`;
  const address = sharedPieces.get(key) ?? drawPiece(piece, pixelsPerUnit);
  if (piece.shared) sharedPieces.set(key, address);
  return address;
}

async function drawPiece(piece: Piece, pixelsPerUnit: number): Promise<string> {
  const svg = await withPictures(svgDocument(piece.width, piece.height, piece.svg, pixelsPerUnit));
  const pixels = await sharp(Buffer.from(svg), { unlimited: true }).png({ compressionLevel: 1 }).toBuffer();
  return `data:image/png;base64,${pixels.toString('base64')}`;
}

/** Fills in the pixels of icons and pieces. */
async function withPictures(svg: string): Promise<string> {
  const places = [...svg.matchAll(/<image [^>]*?width="([\d.]+)"[^>]*?href="((icon|piece):([\w-]+))"/g)];
  if (places.length === 0) return svg;
  const [, width, viewWidth] = svg.match(/width="(\d+)".*?viewBox="0 0 ([\d.]+)/) ?? [];
  const pixelsPerUnit = Number(width) / Number(viewWidth);
  const addresses = await Promise.all(
    places.map(([, size, , kind, name]) =>
      kind === 'icon' ? iconAddress(name, Math.ceil(Number(size) * pixelsPerUnit)) : pieceAddress(name, pixelsPerUnit),
    ),
  );
  let end = 0;
  const parts = places.map((place, i) => {
    const before = svg.slice(end, place.index);
    end = place.index + place[0].length;
    return before + place[0].replace(place[2], addresses[i]);
  });
  return parts.join('') + svg.slice(end);
}
