/*
 * Draws shelves, chests of drawers and wardrobes that become taller and fuller with the level.
 * Each function takes its look first and returns one that takes a level from 1 to 5 and gives the
 * drawing, standing on y = 0. Heights are worked out first, and the parts are then placed down
 * from the top edge at minus that height. `finish` supplies the colours for the level.
 */
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { circle, path, rect, type Svg } from '#art/kit/svg';
import { darken } from '#art/kit/tones';
import {
  drawer,
  type Furniture,
  fairyLights,
  finish,
  GOLD,
  glow,
  goldStar,
  niche,
  pane,
  plank,
  sparkles,
  standing,
  things,
} from './joinery';

/**
 * What sets one shelf apart from another; `shelves` works out the height and the number of things
 * from it.
 */
interface ShelfLook {
  accent: string;
  /**
   * Also decides how many things fit on a board: 180 holds two, 200 holds three.
   */
  width: number;
  /** Boards at each level. */
  rows: readonly [number, number, number, number, number];
  /** Names that fill the boards one after another. */
  on: readonly string[];
  /** Glass and light, for what is only looked at. */
  glass?: boolean;
}

/**
 * From one board to the next. The niche takes 72 of it, and the 12 left over are the board between
 * two niches.
 */
const BOARD = 84;

/** Shelves that grow upwards and fill up. */
export const shelves =
  ({ accent, width, rows, on, glass }: ShelfLook): Furniture =>
  (level) => {
    const look = finish(level, accent);
    const { body } = look;
    const half = width / 2;
    // The lists have five entries, so the level has to be a whole number from 1 to 5.
    const count = rows[level - 1];
    const height = count * BOARD + 26;
    // Each thing needs about 54, and 20 go to the sides: a width of 224 gives 204 / 54, so 3. Even
    // the narrowest shelf gets 2.
    const places = Math.max(2, Math.floor((width - 20) / 54));
    // Half empty at first, full at the end.
    const filled = Math.ceil(places * [0.5, 0.7, 1, 1, 1][level - 1]);
    return [
      standing(half + 10),
      plank(-half, -height, width, height - 4, body[1], 18, 7),
      ...Array.from({ length: count }, (_, row) => {
        // Row 0 is the top board. Whatever the count, the last niche ends 24 above the floor.
        const y = -height + 14 + row * BOARD;
        // Counts on by `places`, not by `filled`, so each spot keeps its name while the boards
        // fill up. The names start again when they run out, and an empty list would give none at
        // all. With a width of 180 the two things sit at -35 and 35.
        const shown = Array.from({ length: filled }, (_, i): [string, number, number] => [
          on[(row * places + i) % on.length],
          -half + 20 + ((width - 40) * (i + 0.5)) / places,
          52,
        ]);
        // The glow is painted before the things, to lie behind them, and the glint of the glass
        // after them.
        return [
          niche(-half + 12, y, width - 24, 72, look),
          glass && level >= 4 ? glow(0, y + 30, half * 0.8, 34) : '',
          things(y + 72, ...shown),
          glass && level >= 3
            ? path(`M${-half + 24} ${y + 66} L${-half + 54} ${y + 6} h18 L${-half + 42} ${y + 66}Z`, {
                fill: '#fff',
                opacity: 0.28,
              })
            : '',
        ].join('');
      }),
      plank(-half - 8, -height - 10, width + 16, 20, body[0], 10, 4),
      level >= 4 ? fairyLights(-half + 4, -height + 8, width - 8, 6) : '',
      level === 5
        ? goldStar(0, -height - 24, 15) + sparkles([-half - 4, -height - 30, 10], [half, -height - 26, 12])
        : '',
    ].join('');
  };

/** Boxes and drawers: a place for everything. */
export const drawers =
  (accent: string, on: readonly string[]): Furniture =>
  (level) => {
    const look = finish(level, accent);
    // Two drawers to a row. The height goes from 122 to 226, and at level 5 the star's 62 above it
    // comes to 288, inside the reach of 300.
    const rows = [2, 3, 3, 4, 4][level - 1];
    const height = rows * 52 + 18;
    // Used from level 3 on. The six drawers there each have their own colour; with eight, the last
    // two repeat the first two.
    const tints = ['#FFB9A8', '#FFE08A', '#A8E6D2', '#B5DBFF', '#D9C9FF', '#FFC3D8'];
    return [
      standing(96),
      plank(-88, -height, 176, height - 4, look.body[1], 16, 6),
      ...Array.from({ length: rows * 2 }, (_, i) => {
        // Even numbers go left, from -78 to -4, and odd ones right, from 4 to 78.
        const x = i % 2 ? 4 : -78;
        const y = -height + 12 + Math.floor(i / 2) * 52;
        return level < 3
          ? drawer(x, y, 74, 44, look)
          : plank(x, y, 74, 44, tints[i % tints.length], 10, 4) +
              circle(x + 37, y + 22, 6, { fill: level === 5 ? GOLD : '#FFFDF8', filter: soft(2) });
      }),
      plank(-96, -height - 10, 192, 20, look.body[0], 10, 4),
      things(-height - 10, ...on.slice(0, level).map((name, i): [string, number, number] => [name, -66 + i * 33, 46])),
      level === 5 ? goldStar(0, -height - 62, 12) : '',
    ].join('');
  };

export const wardrobe =
  (accent: string, height: number): Furniture =>
  (level) => {
    const look = finish(level, accent);
    const { body, knob } = look;
    // Adds 8 a level: a height of 230 gives 238 at first and 270 at the end.
    const tall = height + level * 8;
    // Ends 46 above the floor at any height, just over the drawer that begins at -40.
    const door = (x: number): Svg =>
      plank(x, -tall + 16, 72, tall - 62, body[0], 12, 4) +
      (level >= 3
        ? rect(x + 12, -tall + 30, 48, tall - 92, 8, { stroke: darken(body[1], 0.1), strokeWidth: 3, opacity: 0.5 })
        : '');
    // Handles come after both doors, so the right one also shows on the mirror. What lies on top
    // is placed by `tall`, and so rises with the wardrobe.
    return [
      standing(92),
      plank(-84, -tall, 168, tall - 4, body[1], 20, 7),
      door(-76),
      // One door is a mirror from the fourth level on.
      level >= 4
        ? pane(4, -tall + 16, 72, tall - 62, 12, '#E6F6FF', '#BFE2FA') +
          path(`M14 -70 L50 ${-tall + 30} h14 L28 -70Z`, { fill: '#fff', opacity: 0.4 })
        : door(4),
      ...[-14, 14].map((x) => circle(x, -tall * 0.48, 6, { fill: knob, filter: soft(2) })),
      drawer(-76, -40, 152, 30, look),
      plank(-92, -tall - 10, 184, 20, body[0], 10, 4),
      level >= 2 ? things(-tall - 10, ['package', -44, 50]) : '',
      level >= 3 ? icon('t-shirt', -40, -tall * 0.72, 44, { flat: true }) : '',
      level >= 4 ? things(-tall - 10, ['teddy-bear', 40, 54]) : '',
      level === 5
        ? goldStar(0, -tall - 24, 14) +
          fairyLights(-82, -tall + 8, 164, 6) +
          sparkles([92, -tall * 0.7, 11], [-94, -tall * 0.86, 9])
        : '',
    ].join('');
  };
