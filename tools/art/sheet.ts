/** Shows the pictures whose path begins with the given text, side by side on a mid ground: `sheet.ts home/zjm sheet.png` */
import sharp, { type OverlayOptions } from 'sharp';
import { pathOf } from '#art/atlas';
import { collectItems, drawn } from './collect';
import { draw, isDrawn, planDrawing, readPixels } from './draw';

const SHEET_WIDTH = 1600;
const GAP = 16;
const CAPTION = 16;

const [prefix = '', output = 'sheet.png', scaleText = '1'] = process.argv.slice(2);

const pictures = (await collectItems())
  .flatMap((item) =>
    item.kind === 'atlas'
      ? Object.entries(item.pictures).map(([key, draws]) => ({ path: pathOf(item, key), draws, file: item.file }))
      : [{ path: item.path, draws: item.draws, file: item.file }],
  )
  .filter(({ path }) => path.startsWith(prefix));

const parts: OverlayOptions[] = [];
let x = GAP;
let y = GAP;
let rowHeight = 0;
for (const { path, draws, file } of pictures) {
  const plan = planDrawing(path, file, drawn(draws, path, file), Number(scaleText));
  if (!isDrawn(plan)) await draw(plan);
  const { data, width, height } = await readPixels(plan);
  const caption = path.slice(path.indexOf('/') + 1);
  const column = Math.max(width, caption.length * 7);
  if (x > GAP && x + column > SHEET_WIDTH - GAP) {
    x = GAP;
    y += rowHeight + GAP;
    rowHeight = 0;
  }
  parts.push({ input: data, raw: { width, height, channels: 4 }, left: x, top: y });
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${column}" height="${CAPTION}"><text y="12" font-size="12" font-family="sans-serif" fill="#23424a">${caption}</text></svg>`;
  parts.push({ input: Buffer.from(text), left: x, top: y + height });
  x += column + GAP;
  rowHeight = Math.max(rowHeight, height + CAPTION);
}
const width = Math.max(SHEET_WIDTH, ...parts.map((part) => (part.left ?? 0) + (part.raw?.width ?? 0) + GAP));
await sharp({ create: { width, height: y + rowHeight + GAP, channels: 3, background: '#9CC9BE' } })
  .composite(parts)
  .png()
  .toFile(output);
console.log(`${pictures.length} pictures in ${output}`);
