import sharp from 'sharp';
import type { Borders } from '#art/atlas';
import type { Pixels } from './draw';

// The package's main file is written for browsers only; this one has the same content for Node.
const { MaxRectsPacker }: typeof import('maxrects-packer') = await import(
  'maxrects-packer/dist/maxrects-packer.mjs' as string
);

/** Older phones can't hold larger textures. */
const LARGEST_PAGE = 2048;
const GAP = 2;

export interface PackedPicture {
  path: string;
  pixels: Pixels;
  borders?: Borders;
  anchor?: { x: number; y: number };
}

interface Part {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Placed extends Part {
  picture: PackedPicture;
  /** What is left of the picture without its transparent edges. */
  part: Part;
}

/** Packs the pictures into the files of an atlas, by name. The first one is the one to load. */
export async function packAtlas(
  name: string,
  pictures: PackedPicture[],
  { scale, quality }: { scale: number; quality: number },
): Promise<Map<string, Buffer>> {
  const packer = new MaxRectsPacker<Placed>(LARGEST_PAGE, LARGEST_PAGE, GAP, {
    smart: true,
    pot: false,
    square: false,
    border: 1,
  });
  for (const picture of pictures) {
    const part = picture.borders ? whole(picture.pixels) : visiblePart(picture.pixels);
    if (part.width > LARGEST_PAGE - 2 || part.height > LARGEST_PAGE - 2) {
      throw new Error(
        `${picture.path} is ${part.width} x ${part.height} pixels, too large for an atlas: make it a picture of its own.`,
      );
    }
    packer.add({ x: 0, y: 0, width: part.width, height: part.height, picture, part });
  }
  const files = new Map<string, Buffer>();
  const pageName = (index: number) => (index === 0 ? name : `${name}-${index}`);
  const fileName = (path: string) => path.slice(path.lastIndexOf('/') + 1);
  for (const [index, { rects, width, height }] of packer.bins.entries()) {
    const others = index === 0 ? packer.bins.slice(1).map((_, i) => `${fileName(pageName(i + 1))}.json`) : [];
    // In the order they are given, which is that of lists made from an atlas.
    const ordered = rects.toSorted((a, b) => pictures.indexOf(a.picture) - pictures.indexOf(b.picture));
    const sheet = {
      frames: Object.fromEntries(ordered.map((placed) => [placed.picture.path, frame(placed)])),
      meta: {
        image: `${fileName(pageName(index))}.webp`,
        size: { w: width, h: height },
        scale: String(scale),
        ...(others.length > 0 ? { related_multi_packs: others } : {}),
      },
    };
    files.set(`${pageName(index)}.json`, Buffer.from(JSON.stringify(sheet)));
    files.set(`${pageName(index)}.webp`, await pageImage(rects, width, height, quality));
  }
  return files;
}

function frame({ picture, part, x, y }: Placed) {
  const { width, height } = picture.pixels;
  const trimmed = part.width !== width || part.height !== height;
  return {
    frame: { x, y, w: part.width, h: part.height },
    ...(trimmed
      ? {
          trimmed: true,
          spriteSourceSize: { x: part.x, y: part.y, w: part.width, h: part.height },
          sourceSize: { w: width, h: height },
        }
      : {}),
    ...(picture.borders ? { borders: picture.borders } : {}),
    ...(picture.anchor ? { anchor: picture.anchor } : {}),
  };
}

function pageImage(placed: Placed[], width: number, height: number, quality: number): Promise<Buffer> {
  const page = Buffer.alloc(width * height * 4);
  for (const { picture, part, x, y } of placed) {
    const { data, width: from } = picture.pixels;
    for (let row = 0; row < part.height; row++) {
      const start = ((part.y + row) * from + part.x) * 4;
      data.copy(page, ((y + row) * width + x) * 4, start, start + part.width * 4);
    }
  }
  // The other presets save most where little happens, which leaves spots there.
  return sharp(page, { raw: { width, height, channels: 4 } })
    .webp({ quality, alphaQuality: 80, effort: 5, smartSubsample: true, preset: 'icon' })
    .toBuffer();
}

const whole = ({ width, height }: Pixels): Part => ({ x: 0, y: 0, width, height });

/** The smallest part that holds everything visible; a single pixel of an empty picture. */
function visiblePart({ width, height, data }: Pixels): Part {
  const rowIsEmpty = (y: number) => {
    for (let at = y * width * 4 + 3, end = at + width * 4; at < end; at += 4) if (data[at]) return false;
    return true;
  };
  let top = 0;
  while (top < height && rowIsEmpty(top)) top++;
  if (top === height) return { x: 0, y: 0, width: 1, height: 1 };
  let bottom = height - 1;
  while (rowIsEmpty(bottom)) bottom--;
  const columnIsEmpty = (x: number) => {
    for (let y = top; y <= bottom; y++) if (data[(y * width + x) * 4 + 3]) return false;
    return true;
  };
  let left = 0;
  while (columnIsEmpty(left)) left++;
  let right = width - 1;
  while (columnIsEmpty(right)) right--;
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}
