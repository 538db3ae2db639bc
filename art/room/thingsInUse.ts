import { type Drawing, drawing } from '#art/atlas';
import { hats } from '#art/figure/hats';
import { dumbbell } from '#art/figure/things';
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { path, place, rect, type Svg } from '#art/kit/svg';
import { doingWith } from '#content/items/doings';
import { type StudyItem, studyItems } from '#content/items/studyItems';
import { pictureOf } from './studyItems';
import { toyOf } from './toys';

const SIZE = 96;
const MIDDLE = SIZE / 2;
const GLOVE = '#A45BD8';

/** Nobody writes on a sheet that stands upright, or plays such a piano. */
const lying = new Set([
  'atom-symbol',
  'chart-increasing',
  'circuit-board',
  'go-board',
  'hundred-points',
  'ledger',
  'level-slider',
  'musical-keyboard',
  'notebook',
  'page-with-curl',
  'spiral-calendar',
  'spiral-notepad',
  'triangular-ruler',
  'world-map',
]);

/** Where a hand has them, in shares of the picture. All others are placed by their middle. */
const grips: Readonly<Record<string, readonly [x: number, y: number]>> = {
  badminton: [0.12, 0.9],
  'ping-pong': [0.26, 0.86],
  'skipping-rope': [0.5, 0.03],
  tennis: [0.12, 0.9],
};

/** What looks otherwise in his hands than in the shop. */
const inHand: Readonly<Record<string, () => Svg>> = {
  'toy:dumbbell': () => place(MIDDLE, MIDDLE, dumbbell, { scale: 1.1 }),
  'toy:mannequin': () => alone('martial-arts-uniform'),
  /** Both go round his head. */
  goggles: () => place(MIDDLE, MIDDLE, hats.goggles(42, 40, ['#5B4BA8', '#4FB6F5'])),
  headphone: () => place(MIDDLE, MIDDLE + 18, hats.headphones(36, 36, ['#D5D3E0', '#8E8BA3'])),
  /** Swung under his feet: its ends are where his hands are. */
  'skipping-rope': () => path('M12 4 C4 104 92 104 84 4', { stroke: '#4FA6FA', strokeWidth: 4 }),
  gloves: () =>
    place(MIDDLE, MIDDLE, [
      ...[22, 28, 27, 20].map((length, i) => rect(i * 9 - 18, 2, 10, length, 5, { fill: GLOVE, filter: soft(2) })),
      rect(-18, -18, 36, 30, 11, { fill: GLOVE, filter: soft(3) }),
      rect(-16, -27, 32, 13, 5, { fill: '#FFE08A', filter: soft(2) }),
    ]),
};

const alone = (name: string): Svg => icon(name, MIDDLE, MIDDLE, SIZE, { flat: true });

function drawn(picture: string): Svg {
  const toy = toyOf(picture);
  return inHand[picture]?.() ?? (toy ? place(MIDDLE, SIZE - 8, toy(), { scale: 0.47 }) : alone(picture));
}

/** What he learns with as he has it himself: without the little shadow that it casts in the shop. */
function thingInUse(item: StudyItem): Drawing {
  const picture = pictureOf(item.build);
  const isDown = ['table', 'floor', 'feet'].includes(doingWith(item).held);
  const svg = drawn(picture);
  const [x, y] = grips[picture] ?? [];
  return drawing(SIZE, SIZE, isDown && lying.has(picture) ? place(0, 0, svg, { scaleX: 1, scaleY: 0.5 }) : svg, {
    fills: isDown ? 'below' : true,
    anchor: x && y ? { x, y } : undefined,
  });
}

/** All of a stage, by the names of their files. */
export const thingsInUse = (stage: number): Record<string, () => Drawing> =>
  Object.fromEntries(
    studyItems.filter((item) => item.stage === stage).map((item) => [`${item.build}.png`, () => thingInUse(item)]),
  );
