// npx tsx tools/docs.ts: the picture of the README, six screens in two rows.
import sharp from 'sharp';
import { closeBrowser, startGame } from '../test/driver/startGame';
import battle from '../test/look/battle.scenes';
import clothes from '../test/look/clothes.scenes';
import home from '../test/look/home.scenes';
import life from '../test/look/life.scenes';
import partners from '../test/look/partners.scenes';
import room from '../test/look/room.scenes';
import { optionsOf } from '../test/look/scene';

/**
 * The order gives the places, row by row. Each name must be that of a scene exactly, since the
 * search below counts on finding one.
 */
const names = [
  'Home, newborn',
  'Room 4, studying',
  'Clothes, trying on',
  'Battle, hand',
  'NpcMap',
  'EndingDesc, last question',
];
const COLUMNS = 3;
const SKY = '#8ccbf4';
const WIDTH = 1200;
const PHONE = { width: 344, height: 612 };
/**
 * The phones share what is left of the width: (1200 - 3 * 344) / 4 = 42, between them and at both
 * edges.
 */
const GAP = (WIDTH - COLUMNS * PHONE.width) / (COLUMNS + 1);
/**
 * Two rows give 2 * (612 + 42) + 42 = 1350. The names must fill their rows, or the division leaves
 * a part of a row.
 */
const height = Math.round((names.length / COLUMNS) * (PHONE.height + GAP) + GAP);
/** Where a phone stands on the picture. */
const placeOf = (i: number) => ({
  left: Math.round(GAP + (i % COLUMNS) * (PHONE.width + GAP)),
  top: Math.round(GAP + Math.floor(i / COLUMNS) * (PHONE.height + GAP)),
});

const frame = ({ left, top }: ReturnType<typeof placeOf>, style: string) =>
  `<rect x="${left}" y="${top}" width="${PHONE.width}" height="${PHONE.height}" rx="30" ${style}/>`;
const shadows = names.map((_, i) => frame(placeOf(i), 'fill="#5A2F5E" opacity="0.35"')).join('');
/**
 * The shadows are part of the ground: blurred and moved down by 10, they show around the phones
 * that are laid over them.
 */
const ground = `<svg width="${WIDTH}" height="${height}"><filter id="f"><feGaussianBlur stdDeviation="12"/></filter>
  <rect width="100%" height="100%" fill="${SKY}"/><g filter="url(#f)" transform="translate(0 10)">${shadows}</g></svg>`;
/**
 * A mask with round corners: `dest-in` below keeps a screen just where this shape is filled.
 */
const corners = Buffer.from(`<svg>${frame({ left: 0, top: 0 }, 'fill="#fff"')}</svg>`);

/**
 * The games run side by side, so each writes a file with its own index. The results keep the order
 * of the names.
 */
const phones = await Promise.all(
  names.map(async (name, i) => {
    const scene = [...home, ...room, ...clothes, ...battle, ...partners, ...life].find((one) => one.name === name)!;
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
    // The fifth screen, with index 4, stands at 42 + 386 = 428 from the left and 42 + 654 = 696
    // from the top.
    return { input, ...placeOf(i) };
  }),
);
// Not before every picture is taken, as the games above need the browser until then.
await closeBrowser();
await sharp(Buffer.from(ground)).composite(phones).webp({ quality: 86 }).toFile('docs/screens.webp');
