import type { Stage } from '#art/figure/proportions';
import { icon } from '#art/kit/icon';
import { place, type Svg } from '#art/kit/svg';
import { standing } from './furniture/joinery';
import { boardsOf, plans } from './shell';
import { type ToyName, toys } from './toys';

/** Boards on the wall, three places each, and places on the floor. */
type Spot = `${'a' | 'b' | 'c' | 'd'}${1 | 2 | 3}` | `f${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8}`;

/** An icon or a toy, where it stands, and how large it is. */
type Row = readonly [build: number, spot: Spot, picture: string, size?: number];

const rows: Record<Stage, readonly Row[]> = {
  1: [
    [20001, 'a1', 'toy:cards'],
    [20002, 'f1', 'toy:blocks'],
    [20003, 'f2', 'telephone', 74],
    [20004, 'a2', 'radio', 62],
    [20005, 'f3', 'maracas', 74],
    [20006, 'f4', 'toy:gym'],
    [20007, 'f5', 'toy:tunnel'],
    [20008, 'f6', 'toy:walker'],
    [20009, 'a3', 'toy:rattleDrum', 66],
    [20010, 'f7', 'trumpet', 78],
    [20011, 'b1', 'artist-palette', 66],
    [20012, 'b2', 'musical-keyboard', 84],
  ],
  2: [
    [20013, 'a1', 'orange-book'],
    [20014, 'f1', 'teddy-bear', 88],
    [20015, 'f2', 'locomotive', 84],
    [20016, 'a2', 'mood-cards'],
    [20017, 'a3', 'puzzle-piece'],
    [20018, 'b1', 'abacus'],
    [20019, 'b2', 'word-cards'],
    [20020, 'b3', 'talking-book'],
    [20021, 'f3', 'volleyball', 66],
    [20022, 'f4', 'toy:balanceBeam'],
    [20023, 'f5', 'kick-scooter', 104],
    [20024, 'f6', 'toy:trampoline'],
    [20025, 'c1', 'crayon'],
    [20026, 'c2', 'modelling-clay'],
    [20027, 'c3', 'radio'],
    [20028, 'f7', 'drum', 80],
    [20029, 'f8', 'broom', 108],
    [20030, 'd1', 'basket'],
    [20031, 'd2', 'watering-can'],
    [20032, 'd3', 'apron'],
  ],
  3: [
    [20033, 'a1', 'spiral-calendar'],
    [20034, 'a2', 'green-book'],
    [20035, 'a3', 'handshake'],
    [20036, 'f1', 'red-cap', 70],
    [20037, 'b1', 'counting-sticks'],
    [20038, 'b2', 'magnet'],
    [20039, 'b3', 'input-latin-lowercase'],
    [20040, 'c1', 'alembic'],
    [20041, 'f2', 'skipping-rope', 72],
    [20042, 'f3', 'badminton', 78],
    [20043, 'f4', 'roller-skate', 76],
    [20044, 'f5', 'soccer-ball', 66],
    [20045, 'c2', 'crayon'],
    [20046, 'c3', 'scissors'],
    [20047, 'd1', 'harmonica'],
    [20048, 'f6', 'toy:stage'],
    [20049, 'd2', 't-shirt'],
    [20050, 'd3', 'seedling'],
    [20051, 'f7', 'toolbox', 78],
    [20052, 'f8', 'cookie', 74],
  ],
  4: [
    [20053, 'a1', 'orange-book'],
    [20054, 'a2', 'closed-book'],
    [20055, 'a3', 'armband'],
    [20056, 'b1', 'badge'],
    [20057, 'b2', 'spiral-notepad'],
    [20058, 'b3', 'blue-book'],
    [20059, 'c1', 'books'],
    [20060, 'f1', 'go-board', 76],
    [20061, 'c2', 'ping-pong'],
    [20062, 'f2', 'basketball', 68],
    [20063, 'c3', 'goggles'],
    [20064, 'f3', 'toy:mannequin'],
    [20065, 'd1', 'paintbrush'],
    [20066, 'd2', 'ocarina'],
    [20067, 'f4', 'toy:easel'],
    [20068, 'f5', 'violin', 108],
    [20069, 'd3', 'thread'],
    [20070, 'f6', 'trowel', 94],
    [20071, 'f7', 'carpentry-saw', 82],
    [20072, 'f8', 'sponge', 66],
  ],
  5: [
    [20073, 'a1', 'orange-book'],
    [20074, 'a2', 'speech-balloon'],
    [20075, 'a3', 'clipboard'],
    [20076, 'b1', 'balance-scale'],
    [20077, 'b2', 'triangular-ruler'],
    [20078, 'b3', 'language-player'],
    [20079, 'c1', 'microscope'],
    [20080, 'f1', 'laptop', 86],
    [20081, 'c2', 'stopwatch'],
    [20082, 'f2', 'soccer-ball', 68],
    [20083, 'f3', 'bicycle', 132],
    [20084, 'f4', 'hiking-boot', 76],
    [20085, 'c3', 'artist-palette'],
    [20086, 'd1', 'musical-score'],
    [20087, 'd2', 'camera'],
    [20088, 'f5', 'toy:zither'],
    [20089, 'd3', 'circuit-board'],
    [20090, 'f6', 'ledger', 76],
    [20091, 'f7', 'sewing-machine', 80],
    [20092, 'f8', 'cooking', 82],
  ],
  6: [
    [20093, 'a1', 'newspaper'],
    [20094, 'a2', 'notebook'],
    [20095, 'a3', 'balance-scale'],
    [20096, 'b1', 'heart-badge'],
    [20097, 'b2', 'atom-symbol'],
    [20098, 'b3', 'alembic'],
    [20099, 'c1', 'headphone'],
    [20100, 'f4', 'robot', 84],
    [20101, 'f2', 'running-shoe', 76],
    [20102, 'f3', 'toy:dumbbell'],
    [20103, 'f1', 'volleyball', 66],
    [20104, 'f5', 'fencing-mask', 84],
    [20105, 'f6', 'guitar', 128],
    [20106, 'c2', 'pen'],
    [20107, 'c3', 'performing-arts'],
    [20108, 'd1', 'musical-keyboard'],
    [20109, 'd2', 'wrench'],
    [20110, 'd3', 'gloves'],
    [20111, 'f7', 'toy:printer'],
    [20112, 'f8', 'first-aid-box', 76],
  ],
  7: [
    [20113, 'a1', 'green-book'],
    [20114, 'a2', 'rubber-stamp'],
    [20115, 'a3', 'world-map'],
    [20116, 'b1', 'globe-with-meridians'],
    [20117, 'b2', 'hundred-points'],
    [20118, 'b3', 'notebook'],
    [20119, 'c1', 'triangular-ruler'],
    [20120, 'f1', 'toy:desk'],
    [20121, 'f2', 'battle-ropes', 84],
    [20122, 'f3', 'tennis', 70],
    [20123, 'c2', 'watch'],
    [20124, 'f4', 'toy:rowing'],
    [20125, 'f5', 'toy:easel'],
    [20126, 'c3', 'scroll'],
    [20127, 'f6', 'toy:spotlight'],
    [20128, 'd1', 'level-slider'],
    [20129, 'd2', 'page-with-curl'],
    [20130, 'd3', 'ledger'],
    [20131, 'f7', 'toy:greenhouse'],
    [20132, 'f8', 'toolbox', 82],
  ],
  8: [
    [20133, 'a1', 'closed-book'],
    [20134, 'a2', 'identification-card'],
    [20135, 'a3', 'trophy'],
    [20136, 'b1', 'clipboard'],
    [20137, 'b2', 'books'],
    [20138, 'b3', 'card-file-box'],
    [20139, 'c1', 'magnifying-glass-tilted-left'],
    [20140, 'c2', 'graduation-cap'],
    [20141, 'f1', 'gym-card', 72],
    [20142, 'f2', 'backpack', 88],
    [20143, 'f3', 'race-number', 74],
    [20144, 'f4', 'sailboat', 88],
    [20145, 'c3', 'admission-tickets'],
    [20146, 'f5', 'drum', 84],
    [20147, 'f6', 'desktop-computer', 88],
    [20148, 'd1', 'movie-camera'],
    [20149, 'd2', 'briefcase'],
    [20150, 'd3', 'chart-increasing'],
    [20151, 'f7', 'pot-of-food', 80],
    [20152, 'f8', 'building-construction', 96],
  ],
};

/** From the middle of the room; the first four can be seen without scrolling, beside what the home screen has there. */
const floorSpots: readonly (readonly [x: number, y: number])[] = [
  [-306, 1306],
  [78, 1358],
  [222, 1342],
  [312, 1284],
  [-452, 1352],
  [446, 1370],
  [-590, 1420],
  [590, 1430],
];

/** The newborn's room is smaller, and has a low table for some of them. What he gets first lies beside news and age. */
const nurserySpots: Record<string, readonly [x: number, y: number]> = {
  b1: [976, 1176],
  b2: [1048, 1176],
  f1: [214, 1286],
  f2: [324, 1344],
  f3: [624, 1350],
  f4: [872, 1252],
  f5: [1060, 1404],
  f6: [84, 1232],
  f7: [522, 1356],
};

function placeOf(stage: Stage, spot: Spot): readonly [x: number, y: number] {
  const [group, digit] = spot;
  const index = Number(digit) - 1;
  if (stage === 1 && nurserySpots[spot]) return nurserySpots[spot];
  if (group === 'f') {
    const [x, y] = floorSpots[index];
    return [plans[stage].middle + x, y];
  }
  const { x, y, width } = boardsOf(stage)['abcd'.indexOf(group)];
  return [Math.round(x + width * (index + 0.5) * 0.32 + width * 0.02), y];
}

export interface StudyItem {
  stage: Stage;
  /** Its foot in the room. */
  at: readonly [x: number, y: number];
  /** Half its width, and how far it stands up. */
  half: number;
  height: number;
  /** Standing on 0, 0. */
  svg: Svg;
  /** On a board: everything that stands on the floor is drawn over it. */
  hangs: boolean;
}

const ON_BOARD = 56;
const toyHalf = 98;
const toyHeight = 140;

function item(stage: Stage, [, spot, picture, size]: Row): StudyItem {
  const hangs = spot[0] !== 'f' && !(stage === 1 && spot[0] === 'b');
  const at = placeOf(stage, spot);
  if (picture.startsWith('toy:')) {
    const scale = size ? size / 100 : hangs ? 0.9 : 1;
    const svg = place(0, 0, toys[picture.slice(4) as ToyName](), { scale });
    return { stage, at, half: Math.ceil(toyHalf * scale), height: Math.ceil(toyHeight * scale), svg, hangs };
  }
  const width = size ?? ON_BOARD;
  const svg = (hangs ? '' : standing(width * 0.46)) + icon(picture, 0, -width * 0.44, width);
  return { stage, at, half: Math.ceil(width * 0.62), height: Math.ceil(width * 1.02), svg, hangs };
}

const pictures = new Map(
  Object.values(rows).flatMap((list) => list.map(([build, , picture]) => [build, picture] as const)),
);

/** Toys that are larger or smaller than the usual 110, by their longer side. */
const toySizes: Partial<Record<ToyName, number>> = {
  dumbbell: 66,
  easel: 126,
  gym: 144,
  mannequin: 120,
  rowing: 176,
  spotlight: 146,
  stage: 126,
  zither: 176,
};

/** The name of its icon or, after "toy:", of its toy. */
export function pictureOf(build: number): string {
  const picture = pictures.get(build);
  if (!picture) throw new Error(`art/room/studyItems.ts doesn't say what ${build} looks like and where it stands.`);
  return picture;
}

/** The thing by itself, centred at x, y. */
export function studyThing(build: number, x: number, y: number, size: number): Svg {
  const picture = pictureOf(build);
  if (!picture.startsWith('toy:')) return icon(picture, x, y, size);
  const toy = picture.slice(4) as ToyName;
  return place(x, y + size / 2, toys[toy](), { scale: size / (toySizes[toy] ?? 110) });
}

/** What he learns with, by its build. */
export const studyItems: Record<number, StudyItem> = Object.fromEntries(
  Object.entries(rows).flatMap(([stage, list]) => list.map((row) => [row[0], item(Number(stage) as Stage, row)])),
);
