// npx tsx tools/docs.ts: the picture of the README, three screens side by side.
import { mkdirSync } from 'node:fs';
import sharp from 'sharp';
import { closeBrowser, startGame } from '../test/driver/startGame';
import clothes from '../test/look/clothes.scenes';
import home from '../test/look/home.scenes';
import room from '../test/look/room.scenes';
import { optionsOf } from '../test/look/scene';

const names = ['Home, newborn', 'Room 4, studying', 'Clothes, trying on'];
const SKY = '#8ccbf4';
const WIDTH = 1200;
const PHONE = { width: 344, height: 612 };
const GAP = (WIDTH - names.length * PHONE.width) / (names.length + 1);
const height = PHONE.height + 2 * GAP;

const frame = (x: number, style: string) =>
  `<rect x="${x}" y="${GAP}" width="${PHONE.width}" height="${PHONE.height}" rx="30" ${style}/>`;
const shadows = names.map((_, i) => frame(GAP + i * (PHONE.width + GAP), 'fill="#5A2F5E" opacity="0.35"')).join('');
const ground = `<svg width="${WIDTH}" height="${height}"><filter id="f"><feGaussianBlur stdDeviation="12"/></filter>
  <rect width="100%" height="100%" fill="${SKY}"/><g filter="url(#f)" transform="translate(0 10)">${shadows}</g></svg>`;
const corners = Buffer.from(`<svg>${frame(0, 'fill="#fff"').replace(`y="${GAP}"`, 'y="0"')}</svg>`);

const phones = await Promise.all(
  names.map(async (name, i) => {
    const scene = [...home, ...room, ...clothes].find((one) => one.name === name)!;
    const game = await startGame(optionsOf(scene));
    await scene.show(game);
    await game.settle();
    const file = `build/look/docs-${i}.png`;
    await game.picture(file);
    await game.close();
    const input = await sharp(file)
      .resize(PHONE.width, PHONE.height)
      .composite([{ input: corners, blend: 'dest-in' }])
      .png()
      .toBuffer();
    return { input, left: Math.round(GAP + i * (PHONE.width + GAP)), top: Math.round(GAP) };
  }),
);
await closeBrowser();
mkdirSync('docs', { recursive: true });
await sharp(Buffer.from(ground)).composite(phones).webp({ quality: 86 }).toFile('docs/screens.webp');
